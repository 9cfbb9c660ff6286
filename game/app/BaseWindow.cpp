// What the template says about a window.
#include "game/app/BaseWindow.h"

#include "engine/Element.h"
#include "engine/Template.h"
#include "engine/World.h"

static const ComponentType<BaseWindow> type("BaseWindow");

static constexpr float PopInTime = 0.3f; // see WindowMotion

void BaseWindow::Read(Element& element) {
    mLayer = element.Choice("layer", {"display", "popup", "cover", "overlay"}, WindowLayer::Popup);
    mStandsAfter = element.Number("stands", mLayer == WindowLayer::Popup ? PopInTime : 0);
}

void BaseWindow::HoldTaps() {
    if (mStandsAfter > 0) GetObject().tapsFrom = GetWorld().GetTick() + World::ToTicks(mStandsAfter);
}
