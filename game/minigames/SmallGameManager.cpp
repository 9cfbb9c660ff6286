#include "game/minigames/SmallGameManager.h"

#include "engine/base/Strings.h"
#include "engine/device/Store.h"
#include "game/app/GameLog.h"
#include "game/app/Only.h"
#include "game/app/Stored.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/Prize.h"
#include "game/levelflow/end/LevelWin.h"
#include "game/minigames/timed/TimeLimitedLevelManager.h"

#include <fmt/ranges.h>

#include <algorithm>

static constexpr const char *unDoneKey = "qv_KeyUnDone_SmallGameManager",
                            *hasDoneKey = "qv_KeyHasDone_SmallGameManager";
static constexpr int lastIdWithEvents = 1;

static const Handler unlocking(onWinBooked, [](int level) -> std::string {
    SmallGameManager& games = SmallGameManager::GetInstance();
    games.UpdateUnlocked();
    return games.IsUnlockedAtLevel(level) ? "SmallGameUnlockTipWindow" : "";
});

SmallGameManager& SmallGameManager::GetInstance() { return Only<SmallGameManager>(); }

// Whatever is no number is left out.
static std::vector<int> ReadIds(const char* key) {
    const std::string ids = Store::Get().GetString(key);
    std::vector<int> read;
    for (const std::string_view id : Split(ids, ','))
        if (const auto number = ParseInt(id)) read.push_back(*number);
    return read;
}

static void SendEvent(const char* milestone, int id) {
    if (id <= lastIdWithEvents) NativeBridge::SetAdjustEvent(fmt::format("minigame_{}_{}", milestone, id));
}

void SmallGameManager::Init() {
    BuildTable();
    mUnDoneIds = ReadIds(unDoneKey);
    mHasDoneIds = ReadIds(hasDoneKey);
    UpdateUnlocked();
}

void SmallGameManager::BuildTable() {
    using enum SmallGameKind;
    mGameTable = {{0, 3, "SmallGameName", "SmallGameDesc", 50, stickGame},
                  {1, 10, "SmallGameName", "SmallGameDesc", 50, stickGame},
                  {2, 25, "SmallGameName", "SmallGameDesc", 50, stickGame},
                  {3, 35, "SmallGameName", "SmallGameDesc", 50, timeLimitGame, 0},
                  {4, 45, "SmallGameName", "SmallGameDesc", 50, timeLimitGame, 1}};
}

const SmallGameInfo* SmallGameManager::GetInfo(int id) const {
    const auto found = std::ranges::find(mGameTable, id, &SmallGameInfo::mGameId);
    return found == mGameTable.end() ? nullptr : &*found;
}

void SmallGameManager::UpdateUnlocked() {
    if (mGameTable.empty()) return; // Init does it
    const int level = GetReachedLevel();
    for (const SmallGameInfo& game : mGameTable) {
        const int id = game.mGameId;
        if (game.mUnlockLevel > level || std::ranges::count(mUnDoneIds, id) || std::ranges::count(mHasDoneIds, id))
            continue;
        SendEvent("unlocked", id);
        GameLog::Log("仅在编辑器上输出，小游戏解锁：{}", id);
        mUnDoneIds.push_back(id);
    }
    stored::Write(Store::Get(), unDoneKey, mUnDoneIds);
    GameLog::Log("仅在编辑器上输出，当前处于未完成状态的小游戏：{}", Store::Get().GetString(unDoneKey));
}

bool SmallGameManager::IsUnlockedAtLevel(int level) const {
    const auto found = std::ranges::find(mGameTable, level, &SmallGameInfo::mUnlockLevel);
    return found != mGameTable.end() && std::ranges::count(mUnDoneIds, found->mGameId);
}

LevelInfo* SmallGameManager::ChooseByFile(const std::string& name) {
    for (const SmallGameInfo& game : mGameTable) {
        if (game.mKind != SmallGameKind::timeLimitGame) continue;
        LevelInfo* const level = TimeLimitedLevelManager::GetInstance().GetLevel(game.mTimeLimitedIndex);
        if (!level || level->mFileName != name) continue;
        mCurrentId = game.mGameId;
        return level;
    }
    return nullptr;
}

void SmallGameManager::FinishCurrent() {
    if (mCurrentId < 0 || std::ranges::count(mHasDoneIds, mCurrentId)) return;
    if (const SmallGameInfo* const game = GetCurrentInfo()) GrantPrize({.Coins = game->mPrizeCoins});
    if (const auto found = std::ranges::find(mUnDoneIds, mCurrentId); found != mUnDoneIds.end())
        mUnDoneIds.erase(found);
    mHasDoneIds.push_back(mCurrentId);
    stored::Write(Store::Get(), unDoneKey, mUnDoneIds);
    stored::Write(Store::Get(), hasDoneKey, mHasDoneIds);
    GameLog::Log("仅在编辑器上输出，未完成：{}", Store::Get().GetString(unDoneKey));
    GameLog::Log("仅在编辑器上输出，已完成：{}", Store::Get().GetString(hasDoneKey));
    SendEvent("finished", mCurrentId);
    GameLog::Log("仅在编辑器上输出，完成小游戏：{}", mCurrentId);
}
