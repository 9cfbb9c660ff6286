#include "game/daily/tasks/EveryDayActivityManager.h"

#include "game/app/GameConfigManager.h"
#include "game/app/Only.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/texts/LanguageManager.h"
#include "game/board/Outside.h"
#include "game/levelflow/play/AchievementTipWindow.h"

#include <fmt/format.h>

#include <algorithm>

static const Handler countingTask(onTaskStep, [](EveryDayTaskType type, int count, int x, int y) {
    EveryDayActivityManager::GetInstance().AddLevelCount(type, count, x, y);
});

using enum EveryDayTaskType;

// The task that runs is stored as its place in this list.
static constexpr EveryDayTask tasks[] = {
    {1, createRocket, {3, 10, 25}, "task_rocket", "everyday_rocket_title", "everyday_rocket_desc"},
    {2, createBomb, {3, 10, 25}, "task_bomb", "everyday_bomb_title", "everyday_bomb_desc"},
    {3, movesCount, {3, 10, 25}, "task_moves", "everyday_moves_title", "everyday_moves_desc"},
    {4, rocket_Bomb, {2, 4, 6}, "task_rocket_bomb", "everyday_rocket_bomb_title", "everyday_rocket_bomb_desc"},
    {5, getStar_3, {2, 4, 6}, "task_three_stars", "everyday_3_star_title", "everyday_3_star_desc"},
    {6, colorBall_Rocket, {2, 4, 6}, "task_ball_rocket", "everyday_ball_rocket_title", "everyday_ball_rocket_desc"},
    {0, doubleBall, {1, 3, 5}, "task_two_balls", "everyday_ball_ball_title", "everyday_ball_ball_desc"},
};

EveryDayActivityManager& EveryDayActivityManager::GetInstance() { return Only<EveryDayActivityManager>(); }

static bool HasTasks() {
    return GetReachedLevel() >= GameConfigManager::GetInstance().GetUnlockLevels().EveryDayActivityLevel;
}

// A task's day ends some seconds after midnight.
static DateTime GetDayEnd() { return DateTime::Now().Date().AddDays(1).AddSeconds(9); }

// New players get their first task tomorrow.
void EveryDayActivityManager::Init() {
    MarkProgressShown();
    for (const EveryDayTask& task : tasks) LanguageManager::GetInstance().CheckKeys({task.DescKey});
    if (!Store::Get().Has("pimMap_KeyActivityEndTime_EveryDayActivityManager")) mActivityEndTime = GetDayEnd();
    CheckExpiry();
}

const EveryDayTask* EveryDayActivityManager::GetCurrentTask() const {
    const int id = mCurrentID;
    return id >= 0 && id < int(std::size(tasks)) ? &tasks[id] : nullptr;
}

void EveryDayActivityManager::CheckExpiry() {
    EndBy(mActivityEndTime, GetDayEnd());
    if (!GetCurrentTask()) return;
    const bool isDue = DateTime::Now() < mActivityEndTime || HasPrizeToClaim();
    if (isDue && mHasGetPrizeCount < EveryDayTask::StepCount) return;
    mCurrentID = -1;
    mCurrentProgress = 0;
    mHasGetPrizeCount = 0;
    MarkProgressShown();
}

void EveryDayActivityManager::TryStartToday() {
    const DateTime now = DateTime::Now();
    if (!HasTasks() || mCurrentID != -1 || now < mActivityEndTime) return;
    mCurrentID = int(std::ranges::find(tasks, now.DayOfWeek(), &EveryDayTask::DayOfWeek) - tasks);
    mCurrentProgress = 0;
    mHasGetPrizeCount = 0;
    mActivityEndTime = GetDayEnd();
    MarkProgressShown();
}

int EveryDayActivityManager::GetRemainingSeconds() const {
    const DateTime now = DateTime::Now();
    return HasTasks() && GetCurrentTask() && now < mActivityEndTime ? int(mActivityEndTime.Get() - now) : -1;
}

int EveryDayActivityManager::GetFinalTarget() const {
    const EveryDayTask* const task = GetCurrentTask();
    return task ? task->GetFinalTarget() : 0;
}

bool EveryDayActivityManager::HasPrizeToClaim() const {
    const EveryDayTask* const task = GetCurrentTask();
    const int step = mHasGetPrizeCount;
    return HasTasks() && task && step >= 0 && step < EveryDayTask::StepCount &&
           mCurrentProgress >= task->Targets[std::size_t(step)];
}

int EveryDayActivityManager::GetNextTarget() const {
    const EveryDayTask* const task = GetCurrentTask();
    if (!task) return 0;
    const auto next = std::ranges::upper_bound(task->Targets, mCurrentProgress.Get());
    return next == task->Targets.end() ? 0 : *next;
}

Prize EveryDayActivityManager::ClaimPrizes() {
    Prize prize;
    while (HasPrizeToClaim()) {
        prize.Coins += EveryDayTask::Coins[mHasGetPrizeCount];
        mHasGetPrizeCount += 1;
        NativeBridge::SetAdjustEvent(fmt::format("weekday_task_{}", mHasGetPrizeCount.Get()));
    }
    GrantPrize(prize);
    CheckExpiry();
    return prize;
}

static AchievementTipKind GetTipKind(EveryDayTaskType type) {
    switch (type) {
        case createRocket: return AchievementTipKind::rocket;
        case createBomb: return AchievementTipKind::bomb;
        case createColorBall: return AchievementTipKind::colorBall;
        case doubleBall: return AchievementTipKind::doubleBall;
        case rocket_Rocket: return AchievementTipKind::rocket_Rocket;
        case rocket_Bomb: return AchievementTipKind::rocket_Bomb;
        case bomb_Bomb: return AchievementTipKind::bomb_Bomb;
        case colorBall_Rocket: return AchievementTipKind::colorBall_Rocket;
        case colorBall_Bomb: return AchievementTipKind::colorBall_Bomb;
        default: return AchievementTipKind::none; // nothing on the board: moves, stars
    }
}

// Stars are counted when the next level has already taken the place of the won one.
void EveryDayActivityManager::AddLevelCount(EveryDayTaskType type, int amount, int x, int y) {
    const EveryDayTask* const task = GetCurrentTask();
    const LevelInfo* const level = CurrentLevel::mLevelInfo;
    if (!task || task->TaskType != type || !level || level->mKind != LevelKind::normal) return;
    if (type != getStar_3 && level->mIndex < GetReachedLevel()) return;
    mLevelCount += amount;
    AchievementTipWindow::ShowTip({GetTipKind(type), amount, {x, y}});
}

int EveryDayActivityManager::GetLevelCount() const {
    const EveryDayTask* const task = GetCurrentTask();
    const bool countsAtTheEnd = task && (task->TaskType == movesCount || task->TaskType == getStar_3);
    return task && !countsAtTheEnd ? mLevelCount.Get() : 0; // before the end there is nothing to lose
}

void EveryDayActivityManager::CommitLevelCount() {
    if (GetCurrentTask()) mCurrentProgress += mLevelCount;
}
