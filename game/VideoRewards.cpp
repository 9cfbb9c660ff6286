// Who pays for a watched video. The player gets it also when its window has gone.
#include "game/app/loading/LevelManager.h"
#include "game/board/GameStatus.h"
#include "game/daily/chests/TreasureChestWindow.h"
#include "game/daily/gifts/FreeRewardWindow.h"
#include "game/daily/sign/SevenDayPrizeWindow.h"
#include "game/daily/wheels/LuckDrawWindow.h"
#include "game/daily/wheels/TurnTableWindow.h"
#include "game/events/ClaimWindow.h"
#include "game/events/series/gifts/GiftWindow.h"
#include "game/levelflow/end/FailWindow.h"
#include "game/levelflow/end/MovesUseOutWindow.h"
#include "game/levelflow/end/ReplayWindow.h"
#include "game/levelflow/gold/GoldLevelVictoryWindow.h"
#include "game/levelflow/play/LevelGift.h"
#include "game/levelflow/start/LevelPreviewWindow.h"
#include "game/levelflow/start/StartBoosters.h"
#include "game/minigames/windows/SmallGameWinWindow.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/BuyLiveWindow.h"
#include "game/shop/videos/VideoCounter.h"
#include "game/shop/videos/VideoGiftWindow.h"

// A window that closes already leads home, or has begun the next level.
template <class Window>
static void GiveVideoPrize() {
    Window* const window = Window::GetInstance();
    if (window && window->GetObject().IsShown() && !window->IsClosing()) window->OnAdRewarded();
    else KeepVideoPrize();
}

// The level starts, even if its preview on the map was closed before the video came.
static void PayPreview() {
    LevelPreviewWindow* const preview = LevelPreviewWindow::GetInstance();
    if (preview && LevelManager::GetToScene() == SceneType::level_Main) preview->OnAdRewarded();
    else GiveVideoPrize<LevelPreviewWindow>();
}

// Once the level is over, nobody could use what comes onto its board.
static void PayLevelGift() {
    GiftBoxInGame::OnPropAdRewarded();
    LevelGift* const gift = LevelGift::GetInstance();
    if (gift && !GameStatus::sCurrent.mResultShown) return gift->OnAdRewarded();
    if (gift) gift->HideGiftBox();
    KeepVideoPrize();
}

static void PayFreeBooster() {
    if (VideoGiftWindow* const window = VideoGiftWindow::Find("FreeBoosterWindow")) window->OnAdRewarded();
    else KeepVideoPrize();
}

static const Handler paying(onVideoWatched, [](VideoRewardKind kind) {
    using enum VideoRewardKind;
    switch (kind) {
        case freeCoin_ShopUI: return PayShopVideo();
        case freeCoin_LvUI: return PayLevelListVideo();
        case levelPreviewFreeProp: return PayPreview();
        case failFreeProp: return GiveVideoPrize<FailWindow>();
        case replayWatchAd: return GiveVideoPrize<ReplayWindow>();
        case watchAdsToAddMoves: return MovesUseOutWindow::OnAdRewarded();
        case turnTableAds: return TurnTableWindow::OnAdRewarded();
        case watchAdsToAddLive: return BuyLiveWindow::OnAdRewarded();
        case signInPrizeDouble: return SevenDayPrizeWindow::OnAdRewarded();
        case giftBoxInGame_Prop: return PayLevelGift();
        case giftBoxInGame_Coin: return GiftBoxInGame::OnCoinAdRewarded();
        case giftBox_Lv: return GiftBoxLv::OnAdRewarded();
        case free_reward: return FreeRewardWindow::OnAdRewarded();
        case treasureBoxAds: return TreasureChestWindow::OnAdRewarded();
        case fail_3_ads: return PayFreeBooster();
        case luckDraw_Ads: return LuckDrawWindow::OnAdRewarded();
        case gold_level_double: return GoldLevelVictoryWindow::OnAdRewarded();
        case mini_game_double: return SmallGameWinWindow::GrantDoubleReward();
        case easterEggAds:
        case motherDayGift:
        case fatherDayGift:
        case thanksgivingGift:
        case eventGift: return GiftWindow::OnAdRewarded();
        case everyDayActivityAds:
        case motherDayPushLvAds:
        case eventCoins: return ClaimWindow::OnAdRewarded();
        case autoMax: return;
    }
});
