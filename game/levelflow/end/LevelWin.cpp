// The order matters: events look at the progress before the win, others at the progress after it.
#include "game/levelflow/end/LevelWin.h"

#include "game/app/CommonHelper.h"
#include "game/app/DatedEvent.h"
#include "game/app/GameConfigManager.h"
#include "game/app/GameLog.h"
#include "game/app/Stored.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/AppOpenCountManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/board/GamePlay.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/shop/piggy/PiggyBankManager.h"

#include <fmt/format.h>

#include <algorithm>

static constexpr int levelsBetweenRatings = 10, summerLevelCode = 11001;

// Milestones of players who win a level for the first time, on their first start, and on their first day.
static void SendFirstWinEvents(int number) {
    const auto send = [number](const char* milestone) {
        NativeBridge::SetAdjustEventOnce(fmt::format("{}_{}", milestone, number),
                                         fmt::format("key_{}_level_{}", milestone, number));
    };
    const AppOpenCountManager& opens = AppOpenCountManager::GetInstance();
    GameLog::Log("通关统计{}", number);
    if (number <= 25 || (number <= 150 && number % 10 == 0) || number == 200 || number == 250 || number == 300)
        send("first_pass");
    if (number <= 50 && opens.IsFirstOpen()) send("first_open_pass");
    if (number <= 50 && opens.IsFirstDay()) send("first_day_pass");
}

// Wins in the levels of a series count only for that series, and those in the level editor for nobody.
static bool CountSeriesWin(const LevelInfo& level, int stars) {
    if (DatedEvent* const series = DatedEvent::Find(level.mSeries)) series->SetLevelStars(level.mIndex, stars);
    return !level.mSeries.empty();
}

static void CollectStars(int newStars) {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    const bool collects = players.GetPlayerData().CollectStarNum < PlayerDataManager::StarPrizeRequireNum &&
                          GetReachedLevel() >= GameConfigManager::GetInstance().GetUnlockLevels().StarPrizeLevel;
    if (collects) players.AddCollectedStars(newStars);
    CurrentLevel::mNewStars = collects ? newStars : 0;
}

// Only a player who has just done very well is asked to rate the game: true says now, and the next time is noted.
static bool DecideOnRating(int level, int stars) {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    PlayerData& player = players.GetPlayerData();
    if (player.HasRate != 0 || level < player.RateTipLevel) return false;
    player.RateTipLevel = stars == 3 ? level + levelsBetweenRatings : player.RateTipLevel + 1;
    players.SetPlayerData(player);
    return stars == 3;
}

static int CountStars(int score) {
    return std::max(1, CommonHelper::GetStarCount(float(score) / float(GamePlay::mGameStatus.mFullStarScore)));
}

// The win that isn't booked yet, since its last rockets still fly: the level, the score, and the score for all stars.
// If the game is closed there, the next start books it.
static Stored<stored::Numbers> unbooked("LevelWin_Unbooked");

void KeepLevelWin(int score) {
    if (!GamePlay::mLevelInfo) return;
    const LevelInfo& level = *GamePlay::mLevelInfo;
    if (!CountSeriesWin(level, CountStars(score)) && level.mKind == LevelKind::normal)
        unbooked = {level.mIndex, score, GamePlay::mGameStatus.mFullStarScore};
}

static LevelWin BookWin() {
    unbooked = {};
    const GameStatus& status = GamePlay::mGameStatus;
    const LevelInfo& level = *GamePlay::mLevelInfo;
    ProgressManager& progress = ProgressManager::GetInstance();
    const int stars = CountStars(status.mScore);
    LevelWin win{stars, level.mStars};
    if (GamePlay::IsCurrentLevel()) SendFirstWinEvents(level.mIndex + 1);
    else GameLog::Log("通关统计，不是首次通关，不予统计");
    if (auto* const strategies = FeatureAndStrategyManager::GetInstance()) strategies->AddPassLevel();
    if (level.mKind == LevelKind::summer_day_level) NativeBridge::SetUmengWin(level.mIndex + summerLevelCode, 1);
    if (CountSeriesWin(level, stars)) return win;

    const int levelBefore = progress.mCurrentLevel, newStars = std::max(0, stars - level.mStars);
    onStarsWon(newStars);
    PiggyBankManager::GetInstance().AddCoins(PiggyBankManager::CoinsPerStar * newStars);
    progress.SetStars(level.mIndex, stars);
    progress.SetScore(level.mIndex, status.mScore);
    progress.UploadLevelResult(level.mIndex);
    CollectStars(newStars);

    const int levelNow = progress.mCurrentLevel;
    const bool isNew = levelNow > levelBefore;
    if (isNew) {
        CurrentLevel::mMapFromLevel = levelBefore;
        CurrentLevel::mMapToLevel = levelNow;
        PlayerDataManager::GetInstance().UploadProgress();
        onNewLevelWon(win);
    }
    NativeBridge::SetLevel(levelNow + 1);
    NativeBridge::SetUmengWin(level.mIndex + 1, 1);
    win.prompt = onWinBooked(levelNow);
    if (win.prompt.empty() && isNew && DecideOnRating(levelNow, stars)) win.prompt = "RatingWindow";
    return win;
}

const LevelWin& BookLevelWin() {
    static LevelWin booked;
    static Ref<GamePlay> game;
    static int run = 0; // of this game: each start of a level is another one
    GamePlay* const current = GamePlay::GetInstance();
    if (game.Get() == current && run == current->GetLevelRun()) return booked;
    game = current;
    run = current->GetLevelRun();
    return booked = BookWin();
}

void BookKeptWin() {
    const stored::Numbers win = unbooked;
    if (win.size() != 3) return;
    GamePlay::mLevelInfo = ProgressManager::GetInstance().GetLevel(win[0]);
    GamePlay::mGameStatus.mScore = win[1];
    GamePlay::mGameStatus.mFullStarScore = std::max(1, win[2]);
    if (GamePlay::mLevelInfo) BookWin();
    GamePlay::mLevelInfo = nullptr;
}
