#include "game/map/chain/PopupChain.h"

#include "engine/scene/Template.h"
#include "game/app/Named.h"
#include "game/map/chain/ChainStep.h"

#include <fmt/format.h>

#include <utility>

COMPONENT(PopupChain);

static constexpr int MostPopups = 2;

void PopupChain::Begin(Callback<> ended) {
    mEnded = std::move(ended);
    OpenFrom(0);
}

static void RefreshBar(const ChainStep& step) {
    if (step.bar) Tell(fmt::format("MainWindow.Refresh{}Progress", step.bar), false);
}

void PopupChain::OpenFrom(std::size_t step) {
    const auto steps = GetChainSteps();
    for (mStep = step; mStep < steps.size(); ++mStep) {
        RefreshBar(steps[mStep]);
        if (steps[mStep].limit == ChainStep::Limit::AtMostTwo && mPopupCount >= MostPopups) break;
        if (Open(steps[mStep])) return;
    }
    std::exchange(mEnded, {})();
}

bool PopupChain::Open(const ChainStep& step) {
    const std::string window = step.Choose();
    if (window.empty()) return false;
    if (step.limit != ChainStep::Limit::Uncounted) ++mPopupCount;
    step.Tell(step.booked);
    step.Show(window, mWayOn.Give(this, {this, &PopupChain::GoOn}));
    mWayOn.Watch(window);
    return true;
}

void PopupChain::GoOn() {
    const ChainStep& step = GetChainSteps()[mStep];
    OpenFrom(mStep + 1);
    step.Tell(step.afterwards);
    RefreshBar(step);
}
