#include "game/shop/videos/VideoCounter.h"

#include "game/app/GameConfigManager.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/IconNames.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/player/Prize.h"
#include "game/shop/rewards/ShowRewards.h"
#include "game/shop/videos/TimeMark.h"
#include "game/shop/videos/VideoGiftWindow.h"

void VideoCounter::ResetDailyCount() {
    if (BeginsLaterDay(mLastReset)) mCount = 0;
}

RewardItem GetVideoReward() {
    return {0, PrizeType::gold, VideoCoins, IconNames::CoinPack3, std::to_string(VideoCoins)};
}

static VideoCounter levelList("pimMap_KeyLastAdsToCoinTime_LvList", "LvListAds");
static VideoCounter inShop("pimMap_KeyLastAdsToCoinTime_Shop", "ShopAds");
VideoCounter& GetShopVideos() { return inShop; }
static VideoCounter inGame("pimMap_KeyLastPopTime_GiftBoxInGame", "GiftBoxInGame");
static VideoCounter onMap("pimMap_KeyLastPopTime_GiftBoxLv", "GiftBoxLv");

static void GrantCoins(VideoCounter& counter) {
    GrantPrize({.Coins = VideoCoins});
    counter.AddCount();
}

static void PayCoins(VideoCounter& counter) {
    GrantCoins(counter);
    counter.Mark();
    ShowReward(GetVideoReward());
}
void PayShopVideo() { PayCoins(inShop); }
void PayLevelListVideo() { PayCoins(levelList); }

static void PayCoinsFor(const char* name, VideoCounter& counter) {
    GrantCoins(counter);
    if (VideoGiftWindow* const window = VideoGiftWindow::Find(name)) window->OnAdRewarded();
    else ShowReward(GetVideoReward());
}

void GiftBoxInGame::OnCoinAdRewarded() { PayCoinsFor("GiftBoxInGameToCoinWindow", inGame); }
void GiftBoxLv::OnAdRewarded() { PayCoinsFor("GiftBox_Lv_Window", onMap); }

void GiftBoxInGame::OnPropAdRewarded() {
    NativeBridge::SetAdjustEvent("video_level_gift_booster");
    inGame.AddCount();
}

void GiftBoxInGame::ResetDailyCount() { inGame.ResetDailyCount(); }
bool GiftBoxInGame::CanShow() {
    return GetReachedLevel() > 19 && inGame.IsDue(2 * 60) && NativeBridge::IsRewardedVideoReady("gameinggift");
}
void GiftBoxInGame::MarkShown() { inGame.Mark(); }

bool GiftBoxLv::CanShow() {
    onMap.ResetDailyCount();
    const int unlockLevel = GameConfigManager::GetInstance().GetUnlockLevels().FreeRewardLevel;
    return TimeMark::HasPassed30Seconds() && GetReachedLevel() >= unlockLevel &&
           PlayerDataManager::GetInstance().IsNonPayingUser() && onMap.IsDue(15 * 60) &&
           NativeBridge::IsRewardedVideoReady("returnmain");
}

void GiftBoxLv::MarkShown() {
    onMap.Mark();
    TimeMark::Mark();
}
