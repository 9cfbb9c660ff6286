#include "game/events/series/levels/SeriesWindow.h"

#include "game/app/loading/LoadingWindow.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/windows/PanelHelper.h"

COMPONENT(SeriesWindow);

void SeriesWindow::OnShown() {
    Dialog::OnShown();
    SendFirstEnterEvent();
    RefreshLevels();
    mBlock_WaitLoading->SetActive(true);
    WaitLoadingThenCheckPrize();
}

void SeriesWindow::SendFirstEnterEvent() { NativeBridge::SetAdjustEventOnce("series_levels_entered", *mFirstEnterKey); }

void SeriesWindow::RefreshLevels() {
    for (int i = 0; i < int(mLevelElement_List.size()); ++i)
        mLevelElement_List[std::size_t(i)]->Show(*this, Manager(), i);
}

void SeriesWindow::ShowPrizeDetail(int level, const Object& box) {
    if (const Prize* const prize = Manager().GetPrizeAt(level)) mPrizeDetail->ShowDetail(*prize, box);
}

// After a level this window opens behind the loading picture, which has to go first.
Routine SeriesWindow::WaitLoadingThenCheckPrize() {
    co_await Seconds(0.5f);
    while (LoadingWindow::IsLoading()) co_await NextTick;
    mBlock_WaitLoading->SetActive(false);
    CheckPrize();
}

void SeriesWindow::CheckPrize() {
    if (!Manager().CanClaimPrize()) return;
    PanelHelper::Open(*mPrizeWindow, [this](Object& window) {
        window.Get<BaseWindow>()->SetOnClosed({this, &SeriesWindow::OnPrizeClaimed});
    });
}

void SeriesWindow::OnPrizeClaimed() {
    RefreshLevels();
    if (!Manager().IsValid()) Close();
}
