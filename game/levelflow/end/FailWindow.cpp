#include "game/levelflow/end/FailWindow.h"

#include "game/app/levels/CurrentLevel.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/shop/videos/VideoGiftWindow.h"

COMPONENT(FailWindow);

void FailWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
}

void FailWindow::OnShown() {
    if (CurrentLevel::mLevelInfo) NativeBridge::SetUmengWin(CurrentLevel::mLevelInfo->mIndex + 1, 0);
    RetryWindow::OnShown();
    AudioManager::StopMusic();
    AudioManager::PlaySound("qv_game_lose");
}

void FailWindow::OnHidden() { PlayerDataManager::GetInstance().blShowGifDlgInGame = false; }

void FailWindow::OnAdRewarded() {
    SendEvent("video_rewarded");
    Start(true);
}

// After three losses in a row a video may bring a booster, before the level begins again.
void FailWindow::Play() {
    int& fails = CurrentLevel::mFailStreak;
    bool isOffered = false;
    if (fails >= 3 && CanOfferVideo())
        PanelHelper::Open("FreeBoosterWindow", [&](Object& window) {
            const Callback<> withPrize{this, [this] { Start(true); }}, without{this, [this] { Start(false); }};
            window.Get<VideoGiftWindow>()->SetCallbacks(withPrize, without);
            isOffered = true;
        });
    if (!isOffered) return Start(false);
    fails = 0;
    Close();
}
