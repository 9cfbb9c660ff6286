#include "game/map/home/MainWindow.h"

#include "engine/picture/Pictures.h"
#include "engine/scene/Tween.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/screen/SafeAreaManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/levelflow/start/LevelEntry.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "game/map/home/FatherDayWidget.h"
#include "game/map/home/HomeButtonInfo.h"
#include "game/map/home/TelescopicStrip.h"
#include "game/platform/VideoReadyCache.h"

#include <algorithm>

COMPONENT(MainWindow);

void MainWindow::OnCreated() {
    sInstance = this;
    mAc_ESC = {this, &MainWindow::OnBackKey};
    ApplySafeArea();
}

// Asks about leaving, but not over these windows.
void MainWindow::OnBackKey() {
    static constexpr const char* quiet[] = {
        "LanguageSwitchWindow",   "BuyLiveWindow",         "ShopWindow",
        "SettingWindow",          "TreasureChestWindow",   "LevelPreviewWindow",
        "FreeCoinsWindow",        "NoAdsTipWindow",        "ItemGetWindow",
        "MultiItemGetWindow",     "TurnTableWindow",       "SevenDayPrizeWindow",
        "GiftBox_Lv_Window",      "PushLvTipWindow_1",     "PushLvTipWindow_2",
        "PushLvTipWindow_3",      "PushLvTipWindow_Prize", "StarCollectWindow",
        "GiftPackageWindow",      "FaceBookPrizeWindow",   "PresentItemWindow",
        "RankingWindow",          "FreeRewardWindow",      "StarRewardTipWindow",
        "EveryDayActivityWindow", "KeyActivityWindow",     "SnowmanActivityWindow",
        "SeriesPushLvWindow",     "CollectActivityWindow", "CollectActivityNoticeWindow",
        "ChristmasPackWindow",    "PiggyBankWindow",       "MossaPushLvWindow",
        "EasterEggWindow",        "EasterPushLvWindow",    "MotherDayGiftWindow",
        "MotherDayPackWindow",    "MotherDayPushLvWindow", "MotherDayPushLvNoticeWindow",
        "SmallGamePreviewWindow", "SummerDayPackWindow"};
    if (!mBlock->IsActive() && std::ranges::none_of(quiet, PanelHelper::IsShown))
        PanelHelper::Open("ExitConfirmWindow");
}

void MainWindow::OnStarted() {
    OnClick(mButtonPlay, {this, [this] {
                              TelescopicStrip::Close();
                              OpenCurrentLevel();
                          }});
    OnClick(mButtonConfig, {this, [] {
                                TelescopicStrip::Close();
                                NativeBridge::SetAdjustEvent("settings_opened");
                                PanelHelper::Open("SettingWindow");
                            }});
    PlayerDataManager::GetInstance().mAc_Refresh.Add({this, &MainWindow::RefreshAll});
}

void MainWindow::ApplySafeArea() {
    mTop->position.y -= SafeAreaManager::GetTopInset();
    mBottom->position.y += SafeAreaManager::GetBottomInset();
}

void MainWindow::OnShown() {
    Pictures::GetInstance().Prepare({"mascot_wave"}); // explains what is new, in windows that open with a tap
    VideoReadyCache::GetInstance().CheckVideoReady("spin");
    VideoReadyCache::GetInstance().CheckVideoReady("freerewards");
    RefreshAll();
    SlideIn();
}

// When the player has come home, everything slides in from its edge of the screen.
void MainWindow::SlideIn() {
    constexpr float delay = 0.35f, seconds = 0.45f;
    const auto slide = [&](Object* object, Vec2 from) {
        const Vec2 place = object->position;
        object->position = place + from;
        MoveTo(object, place, seconds, Ease::OutBack).Delay(delay);
    };
    slide(mTop, {0, 160});
    slide(mBottom, {0, -260});
}

void MainWindow::RefreshAll() {
    PushLevelManager& streak = PushLevelManager::GetInstance();
    if (streak.GetRemainingSeconds() <= 0) streak.ResetWinCount();
    mButtons->RefreshProgress();
    RefreshStarPrize();
    RefreshLevel();
}

// Shows the next level, if there is one.
void MainWindow::RefreshLevel() {
    ProgressManager& progress = ProgressManager::GetInstance();
    const LevelInfo* const level = progress.GetLevel(progress.mCurrentLevel);
    mButtonPlay->SetActive(level);
    if (level) Label::On(mButtonPlay).Show("{Level} " + level->mLevelText);
}

void MainWindow::OpenCurrentLevel() { ::OpenCurrentLevel(); }

void MainWindow::RefreshStarPrize() {
    mShownStars = PlayerDataManager::GetInstance().GetPlayerData().CollectStarNum - CurrentLevel::mNewStars;
    mButtons->RefreshProgress("StarPrize", false);
    mButtons->Refresh();
}

void MainWindow::AddStarPrizeStar() {
    ++mShownStars;
    mButtons->Refresh();
    mButtons->RefreshProgress("StarPrize", false);
    mButtons->Find("StarPrize")->Sparkle();
}

Vec2 MainWindow::GetStarPrizeScreenPosition() const { return mButtons->Find("StarPrize")->GetIconPosition(); }

// The snowman's button stands on the panel of the season.
static FatherDayWidget* GetSnowmanPanel(const std::string& name) {
    return name == "Snowman" ? FatherDayWidget::GetInstance() : nullptr;
}

std::vector<Vec2> MainWindow::GetFlyTargets(const std::string& name) const {
    if (const FatherDayWidget* const panel = GetSnowmanPanel(name)) return panel->GetSnowmanFlyTargets();
    const HomeButton* const button = mButtons->Find(name);
    return button ? button->GetFlyTargets() : std::vector<Vec2>();
}

// An event that has just begun moves the other buttons now, and not when somebody reaches for them.
void MainWindow::RefreshProgress(const std::string& name, bool animated) {
    mButtons->Refresh();
    mButtons->RefreshProgress(name, animated);
}

void MainWindow::ShowArrival(const std::string& name) {
    if (FatherDayWidget* const panel = GetSnowmanPanel(name)) return panel->ShakeSnowmanButton();
    HomeButton* const button = mButtons->Find(name);
    if (button && button->GetInfo().progress) RefreshProgress(name, true);
    else if (button) button->Shake();
}
