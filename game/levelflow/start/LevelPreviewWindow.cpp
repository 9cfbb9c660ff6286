#include "game/levelflow/start/LevelPreviewWindow.h"

#include "game/app/decor/Seasons.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/player/Prize.h"
#include "game/app/widgets/Tint.h"
#include "game/app/windows/PanelHelper.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "game/levelflow/start/StartBoosters.h"

COMPONENT(LevelPreviewWindow);

void LevelPreviewWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
}

// Whether the video is offered is decided once, and holds as long as the window is open.
void LevelPreviewWindow::OnShown() {
    Dialog::OnShown();
    mNext = Pictures::GetInstance().Prepare(
        {"curtain_left", "curtain_right", "loading_1", "loading_2", "loading_3", "loading_4", "cube_red"});
    const bool hasVideo = IsVideoReady();
    mAdsGroup->GetObject().SetActive(hasVideo);
    mUI->position.y = hasVideo ? 100 : 0;
    if (hasVideo) SendEvent("video_offered");
}

void LevelPreviewWindow::SetLevel(LevelInfo& level) {
    mLevel = &level;
    GrantFirstBoosters(level);
    ResetBoosters();
    Refresh();
}

// A player who sees the boosters for the first time gets one of each to try.
void LevelPreviewWindow::GrantFirstBoosters(const LevelInfo& level) {
    if (level.mIndex != StartBoostersLevel || !ProgressManager::GetInstance().IsCurrent(level)) return;
    for (const PrizeType booster : StartBoosterKinds) {
        CloudCount& count = *FindCount(booster);
        if (count <= 0) count = 1;
    }
    PlayerDataManager::GetInstance().Save();
}

void LevelPreviewWindow::ColorVideoOffer() {
    static constexpr struct {
        const char* card;
        Color text;
        const char* festiveCard;
    } looks[] = {{"card_cream", CommonHelper::ColorFromRgb(158, 81, 25), "card_blue"},
                 {"card_pink", CommonHelper::ColorFromRgb(164, 23, 34), "card_red"},
                 {"card_lilac", CommonHelper::ColorFromRgb(112, 29, 173), "card_purple"}};
    const auto& look = looks[int(mLevel->mDifficulty)];
    const bool isFestive = Seasons::IsOn(Season::easter);
    mAdsGroup->picture = isFestive ? look.festiveCard : look.card;
    mTextAds->color = isFestive ? Color() : look.text;
}

void LevelPreviewWindow::Refresh() {
    if (!mLevel) return;
    LevelStartWindow::Refresh();
    mLevelTitle->Show(*mLevel);
    ColorVideoOffer();
    for (int i = 0; i < int(mStarList.size()); ++i) mStarList[std::size_t(i)]->SetActive(i < mLevel->mStars);
    const int wins = mLevel->mKind == LevelKind::normal ? PushLevelManager::GetInstance().GetWinCount() : 0;
    const int crown = PushLevelManager::GetCrown(wins);
    for (int i = 0; i < int(mCrownList.size()); ++i) mCrownList[std::size_t(i)]->SetActive(i == crown - 1);
}

void LevelPreviewWindow::OnAdRewarded() {
    SendEvent("video_rewarded");
    Start(true);
}

void LevelPreviewWindow::StartLevel() {
    if (!mLevel) return;
    AddStreakBombs(*mLevel);
    CurrentLevel::mLevelInfo = mLevel;
    if (mLevel->mKind == LevelKind::normal) CurrentLevel::StandOnMap(mLevel->mIndex);
    Close();
    LevelManager::SwitchScene(SceneType::level_Main, SceneType::level_GamePlay);
}
