// From the levels to their prizes and back.
#include "game/events/series/levels/SeriesWindow.h"

#include "engine/Tween.h"
#include "game/app/PanelHelper.h"
#include "game/app/PointerListener.h"
#include "game/app/loading/LoadingWindow.h"
#include "game/platform/NativeBridge.h"

static const ComponentType<SeriesWindow> type("SeriesWindow");

void SeriesWindow::OnCreated() {
    Dialog::OnCreated();
    OnClick(mBlock, {this, [this] { ShowPrizeDetail(-1); }});
}

void SeriesWindow::OnShown() {
    Dialog::OnShown();
    SendFirstEnterEvent();
    ShowPrizeDetail(-1);
    RefreshLevels();
    CheckPrize();
}

void SeriesWindow::SendFirstEnterEvent() { NativeBridge::SetAdjustEventOnce("series_levels_entered", *mFirstEnterKey); }

void SeriesWindow::RefreshLevels() {
    for (std::size_t i = 0; i < mLevelElement_List.size(); ++i) mLevelElement_List[i]->Show(*this, Manager(), int(i));
}

void SeriesWindow::ShowPrizeDetail(int level) {
    const Prize* const prize = Manager().GetPrizeAt(level);
    mBlock->SetActive(prize);
    mPrizeDetail->SetActive(prize);
    if (!prize) return;
    mPrizes->Show(*prize);
    mPrizeDetail->scale = {0.2f, 0.2f};
    ScaleTo(mPrizeDetail, 1, 0.2f, Ease::OutBack);
}

// After a level this window opens behind the loading picture, which has to go first.
Routine SeriesWindow::CheckPrize() {
    co_await Seconds(0.5f);
    while (LoadingWindow::IsLoading()) co_await NextTick;
    if (!Manager().CanClaimPrize()) co_return;
    PanelHelper::Open(*mPrizeWindow, [this](Object& window) {
        window.Get<BaseWindow>()->SetOnClosed({this, &SeriesWindow::OnPrizeClaimed});
    });
}

void SeriesWindow::OnPrizeClaimed() {
    RefreshLevels();
    if (!Manager().IsValid()) Close();
}
