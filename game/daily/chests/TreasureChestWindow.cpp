#include "game/daily/chests/TreasureChestWindow.h"

#include "game/app/Stored.h"
#include "game/app/levels/TreasureChestManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/Lots.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/shop/rewards/ShowRewards.h"

#include <algorithm>

COMPONENT(TreasureChestWindow);

void OpenChest(ChestKind kind, const Callback<>& closed, const Callback<>& finished) {
    PanelHelper::Open("TreasureChestWindow",
                      [&](Object& window) { window.Get<TreasureChestWindow>()->Setup(kind, closed, finished); });
}

// The kind of the chest that was opened last. It is stored, since the video for another one may end in the next game.
static Stored<int> openedKind("TreasureChestWindow_Kind");
bool TreasureChestWindow::IsStarChest() { return openedKind == int(ChestKind::starPrize); }

static const char* GetAdsName(bool isStarChest) { return isStarChest ? "stardouble" : "leveldouble"; }

void TreasureChestWindow::OnCreated() {
    ChestWindow::OnCreated();
    sInstance = this;
    OnClick(mButtonAds, {this, [this] {
                             NativeBridge::SetAdjustEvent(IsStarChest() ? "star_chest_clicked" : "level_chest_clicked");
                             GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind::treasureBoxAds,
                                                                           GetAdsName(IsStarChest()));
                         }});
}

void TreasureChestWindow::OnShown() {
    ChestWindow::OnShown();
    mButtonAds->SetActive(false);
    mHadVideo = false;
}

void TreasureChestWindow::Setup(ChestKind kind, Callback<> closed, Callback<> finished) {
    openedKind = int(kind);
    mClosedChest->picture = IsStarChest() ? "chest_wood_big" : "chest_blue_big"; // as the player has seen them
    mOpenChest->picture = IsStarChest() ? "chest_wood_open_big" : "chest_blue_open_big";
    mChestGone = std::move(closed);
    SetOnClosed(std::move(finished));
}

PrizeCards TreasureChestWindow::Roll() { return IsStarChest() ? RollStarPrize() : RollProgressPrize(); }
PrizeCards TreasureChestWindow::Open() { return mHadVideo ? mMore : Roll(); }

void TreasureChestWindow::OnAllOpened() {
    const bool isOffered = !mHadVideo && !FeatureAndStrategyManager::IsActive(StrategyId::no_ads_double) &&
                           NativeBridge::IsRewardedVideoReady(GetAdsName(IsStarChest()));
    AudioManager::PlaySound("qv_sound_button_clicked");
    if (!isOffered) return;
    ShowButton(mButtonAds);
    NativeBridge::SetAdjustEvent(IsStarChest() ? "star_chest_offered" : "level_chest_offered");
}

static void Grant(const PrizeCards& cards) {
    for (const Prize& card : cards) GrantPrize(card, GetPlatformLifeCap());
}

void TreasureChestWindow::Claim() {
    ShrinkButton(mButtonAds);
    if (mHadVideo) return;
    Grant(GetCards());
    PayForChest();
}

void TreasureChestWindow::PayForChest() {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    PlayerData& player = players.GetPlayerData();
    if (IsStarChest())
        player.CollectStarNum = std::max(player.CollectStarNum - PlayerDataManager::StarPrizeRequireNum, 0);
    else player.ProgressPrizeLevel = TreasureChestManager::GetInstance().GetNextChestLevel();
    players.SetPlayerData(player);
}

// Before the video came, the player may have claimed its chest and opened the next one.
void TreasureChestWindow::OnAdRewarded() {
    if (sInstance && sInstance->OffersVideo()) return sInstance->OpenMore();
    const PrizeCards cards = Roll();
    Grant(cards);
    Prize all;
    for (const Prize& card : cards) all += card;
    ShowRewards(ListPrize(all));
}

void TreasureChestWindow::OpenMore() {
    Claim();
    mButtonAds->SetActive(false);
    mHadVideo = true;
    Grant(mMore = Roll());
    OpenOnceMore();
}
