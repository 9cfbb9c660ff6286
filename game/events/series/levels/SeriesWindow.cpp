#include "game/events/series/levels/SeriesWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/loading/LoadingWindow.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/windows/PanelHelper.h"

#include <algorithm>

COMPONENT(SeriesWindow);

void SeriesWindow::OnShown() {
    Dialog::OnShown();
    SendFirstEnterEvent();
    RefreshLevels();
    mBlock_WaitLoading->SetActive(true);
    Arrive();
}

void SeriesWindow::SendFirstEnterEvent() { NativeBridge::SetAdjustEventOnce("series_levels_entered", *mFirstEnterKey); }

void SeriesWindow::RefreshLevels() {
    const int current = Manager().GetShownIndex(), count = int(mLevelElement_List.size());
    for (int i = 0; i < count; ++i) mLevelElement_List[std::size_t(i)]->Show(*this, Manager(), i, current);
    mMarker->SetActive(current < count);
    if (current < count) mMarker->position = GetMarkerPlace(current);
}

Vec2 SeriesWindow::GetMarkerPlace(int level) const {
    return mLevelElement_List[std::size_t(level)]->GetObject().position + Vec2{0, 30}; // its number stays in sight
}

void SeriesWindow::ShowPrizeDetail(int level, const Object& box) {
    if (const Prize* const prize = Manager().GetPrizeAt(level)) mPrizeDetail->ShowDetail(*prize, box);
}

// After a level this window opens behind the loading picture, which has to go first.
Routine SeriesWindow::Arrive() {
    co_await Seconds(0.5f);
    while (LoadingWindow::IsLoading()) co_await NextTick;
    if (Manager().GetCurrentIndex() != Manager().GetShownIndex()) {
        const float seconds = WalkOn();
        co_await Seconds(seconds);
        OnArrived();
        mBlock_WaitLoading->SetActive(Manager().CanClaimPrize()); // which waits for the stars
        co_await Seconds(0.6f);
    }
    mBlock_WaitLoading->SetActive(false);
    CheckPrize();
}

float SeriesWindow::WalkOn() {
    const int last = int(mLevelElement_List.size()) - 1, from = std::min(Manager().GetShownIndex(), last),
              to = std::min(Manager().GetCurrentIndex(), last);
    const int steps = std::clamp(std::abs(to - from), 1, 3);
    const float seconds = 0.35f * float(steps);
    AudioManager::PlaySound("qv_sound_StarMove");
    JumpTo(mMarker, GetMarkerPlace(to), 50, steps, seconds);
    return seconds;
}

void SeriesWindow::OnArrived() {
    Manager().SyncShownIndex();
    RefreshLevels();
    AudioManager::PlaySound("qv_sound_StarArrival");
    const std::size_t won = std::size_t(Manager().GetShownIndex()) - 1;
    if (won < mLevelElement_List.size()) mLevelElement_List[won]->PopStars();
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
