// What the template says about a window.
#include "game/app/BaseWindow.h"

#include "engine/Element.h"
#include "engine/Template.h"

static const ComponentType<BaseWindow> type("BaseWindow");

void BaseWindow::Read(Element& element) {
    mLayer = element.Choice("layer", {"display", "popup", "cover", "overlay"}, WindowLayer::Popup);
}
