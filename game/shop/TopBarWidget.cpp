#include "game/shop/TopBarWidget.h"

#include "game/app/CommonHelper.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/shop/OpenShop.h"
#include "game/shop/rewards/PropCollectWindow.h"

#include <algorithm>

COMPONENT(TopBarWidget);

static int GetGold() { return PlayerDataManager::GetInstance().GetPlayerData().Gold; }

void TopBarWidget::OnStarted() {
    OnClick(mButtonLive, {this, [] {
                              onCounterTapped();
                              PanelHelper::Open("BuyLiveWindow");
                          }});
    OnClick(mButtonGold, {this, [this] {
                              onCounterTapped();
                              if (onGold) onGold();
                              else OpenShop();
                          }});
}

void TopBarWidget::ShowGold() { mTextGold->text = std::to_string(ShownGold); }

void TopBarWidget::OnShown() {
    ShowGold();
    KeepFresh();
}

Routine TopBarWidget::KeepFresh() {
    while (true) {
        Refresh();
        co_await Seconds(1);
    }
}

// Coins come to the counter after the window that shows them.
void TopBarWidget::Refresh() {
    static constexpr const char* showing[] = {"ItemGetWindow",       "MultiItemGetWindow",  "TreasureChestWindow",
                                              "PresentItemWindow",   "EasterEggWindow",     "MotherDayGiftWindow",
                                              "FatherDayGiftWindow", "CatchThiefEndWindow", "MotherDayPushLvWindow"};
    RefreshLives();
    if (PropCollectWindow::GetCoinsInFlight() > 0 || std::ranges::any_of(showing, PanelHelper::IsShown)) return;
    mShownLives = PlayerDataManager::GetInstance().GetPlayerData().Live;
    ShownGold = GetGold();
    ShowGold();
}

void TopBarWidget::RefreshLives() {
    const PlayerDataManager& players = PlayerDataManager::GetInstance();
    const int lives = players.GetPlayerData().Live;
    const bool isUnlimited = players.HasInfiniteLives(), isFull = lives >= PlayerDataManager::MaxLive;
    mTimeIsInfinite->SetActive(false);
    mAdd_Live->SetActive(!isUnlimited && !isFull);
    if (isUnlimited) return ShowUnlimited(players.GetInfiniteLifeEndTime() - DateTime::Now());
    mTextLive->text = std::to_string(lives);
    const auto sinceLast = DateTime::Now() - players.GetLiveRestoreTime();
    if (*mIsExact) mTextCountDown->text = "";
    else if (isFull) mTextCountDown->Show("{IsFull}");
    else mTextCountDown->text = CommonHelper::FormatTime(int(PlayerDataManager::LiveRestoreTime - sinceLast));
}

void TopBarWidget::ShowUnlimited(std::int64_t seconds) {
    const bool isForEver = PlayerDataManager::GetInstance().HasLivesForEver();
    mTextLive->text = "~";
    mTimeIsInfinite->SetActive(isForEver && !*mIsExact);
    mTextCountDown->text = isForEver ? "" : CommonHelper::FormatRest(seconds, *mIsExact);
}

// Coins that arrive quickly begin the shake anew.
static void ShakeAgain(Tween& shake, Object* button) {
    if (shake.IsRunning()) shake.Restart();
    else shake = ShakeScale(button, {0.2f, 0.2f}, 0.1f);
}

void TopBarWidget::StepGoldCounter() {
    ShakeAgain(mShake, mButtonGold);
    const int gold = GetGold(), inFlight = PropCollectWindow::GetCoinsInFlight();
    ShownGold = std::clamp(ShownGold + (gold - ShownGold) / (inFlight + 1), 0, std::max(gold, 0));
    ShowGold();
}

void TopBarWidget::StepLivesCounter() {
    ShakeAgain(mShakeLives, mButtonLive);
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    if (players.HasInfiniteLives()) return;
    mShownLives = std::min(mShownLives + 1, players.GetPlayerData().Live);
    mTextLive->text = std::to_string(mShownLives);
}
