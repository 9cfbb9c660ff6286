#include "game/app/windows/BaseWindow.h"

#include "engine/scene/Element.h"
#include "engine/scene/Template.h"

COMPONENT(BaseWindow);

void BaseWindow::Read(Element& element) {
    mLayer = element.Choice("layer", {"display", "flights", "popup", "cover", "overlay"}, WindowLayer::Popup);
    mNeeds = element.Choice("needs", {"level", "map", "editor"}, WindowPlace::Anywhere);
}

bool BaseWindow::CanOpen() const { return mNeeds == WindowPlace::Anywhere || isAt(mNeeds); }
