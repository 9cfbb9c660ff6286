// What the template says about a window.
#include "game/app/windows/BaseWindow.h"

#include "engine/scene/Element.h"
#include "engine/scene/Template.h"
#include "game/app/Named.h"

COMPONENT(BaseWindow);

static constexpr float PopInTime = 0.3f; // see WindowMotion

void BaseWindow::Read(Element& element) {
    mLayer = element.Choice("layer", {"display", "flights", "popup", "cover", "overlay"}, WindowLayer::Popup);
    mNeeds = element.Text("needs");
    mStandsAfter = element.Number("stands", mLayer == WindowLayer::Popup ? PopInTime : 0);
}

bool BaseWindow::CanOpen() const { return mNeeds.empty() || Ask<bool>(mNeeds); }

void BaseWindow::HoldTaps() {
    if (mStandsAfter > 0) GetObject().HoldTaps(mStandsAfter);
}
