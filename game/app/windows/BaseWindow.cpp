#include "game/app/windows/BaseWindow.h"

#include "engine/scene/Element.h"
#include "engine/scene/Template.h"
#include "game/app/Named.h"

COMPONENT(BaseWindow);

void BaseWindow::Read(Element& element) {
    mLayer = element.Choice("layer", {"display", "flights", "popup", "cover", "overlay"}, WindowLayer::Popup);
    mNeeds = element.Text("needs");
}

bool BaseWindow::CanOpen() const { return mNeeds.empty() || Ask<bool>(mNeeds); }
