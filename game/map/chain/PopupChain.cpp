#include "game/map/chain/PopupChain.h"

#include "game/app/player/SummerDayActivityManager.h"
#include "game/map/home/MainWindow.h"

#include <utility>

COMPONENT(PopupChain);

static constexpr int MostPopups = 2;

void PopupChain::Begin(Callback<> ended, std::span<const ChainStep> steps) {
    mEnded = std::move(ended);
    mSteps = steps;
    OpenFrom(0);
}

static void RefreshRing(const ChainStep& step) {
    MainWindow* const home = MainWindow::GetInstance();
    if (home && *step.button) home->RefreshProgress(step.button, false);
}

void PopupChain::OpenFrom(std::size_t step) {
    for (mStep = step; mStep < mSteps.size(); ++mStep) {
        RefreshRing(mSteps[mStep]);
        if (mSteps[mStep].limit == ChainStep::Limit::AtMostTwo && mPopupCount >= MostPopups) break;
        if (Open(mSteps[mStep])) return;
    }
    std::exchange(mEnded, {})();
}

bool PopupChain::Open(const ChainStep& step) {
    const std::string window = SummerDayActivityManager::ForPlayer(step.choose(step));
    if (window.empty()) return false;
    if (step.limit != ChainStep::Limit::Uncounted) ++mPopupCount;
    if (step.book) step.book(step);
    step.open(window, mWayOn.Give(this, {this, &PopupChain::GoOn}));
    mWayOn.Watch(window);
    return true;
}

void PopupChain::GoOn() {
    const ChainStep& step = mSteps[mStep];
    OpenFrom(mStep + 1);
    if (step.afterwards) step.afterwards(step);
    RefreshRing(step);
}
