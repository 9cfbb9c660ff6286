// Turns a level file into the records of a running level.
#include "engine/base/Log.h"
#include "game/app/GameLog.h"
#include "game/app/levels/LevelFiles.h"
#include "game/board/FallPaths.h"
#include "game/board/GamePlay.h"
#include "game/board/level/LevelCheck.h"
#include "game/board/records/ItemKinds.h"
#include "game/board/records/ItemTraits.h"

#include <algorithm>
#include <limits>

static constexpr int withoutMoveLimit = std::numeric_limits<int>::max() - 10000;

std::optional<LevelFile> GamePlay::ReadLevel(const std::string& name) {
    GameLog::Log("仅在编辑器下输出，加载关卡：{}", name);
    const std::optional<std::string> bytes = LevelFiles::Read(name);
    if (!bytes) return std::nullopt;
    std::string fault;
    std::optional<LevelFile> level = ReadLevelFile(*bytes, fault);
    if (level && level->mMoveLimit == 0 && !IsLevelKind(LevelKind::time_limited_level)) {
        fault = LevelCheck::noMoves;
        level.reset();
    }
    if (!level) LogError("the level {} can't be played: {}", name, fault);
    return level;
}

bool GamePlay::LoadLevelFile(const std::string& name) {
    std::optional<LevelFile> level = ReadLevel(name);
    if (level) LoadLevel(std::move(*level));
    return level.has_value();
}

void GamePlay::LoadLevel(LevelFile level) {
    ResetBoard();
    if (!IsLevelKind(LevelKind::time_limited_level)) SetPlayerInGame(true); // those cost no life
    TakeSettings(level);

    // Some kinds have only one strength, whatever the file says.
    std::vector<LevelFileCell> cells;
    for (LevelFileCell& cell : level.mCells) {
        ReplaceFormerKind(cell);
        if (const int strength = GetFixedLevel(cell.GetItemType())) cell.mLevel = std::uint8_t(strength);
        (cell.mOnBoard == 1 ? cells : mGameStatus.mOffBoardCells).push_back(cell);
    }
    TakeCells(cells);
    mGameStatus.mFallPaths = BuildFallPaths(*this, mGameStatus.mGravity);
    QueuePendingSpawns();
    mGameStatus.mBoardState = BoardState::running;

    FitCamera();
    onLevelLoaded(cells);
    CreateBoardObjects(cells);
    UpdateDifficulty();
}

// Forgets the last level, but not what was chosen for this one before its start.
void GamePlay::ResetBoard() {
    ClearBoard();
    ClearRecords();
    mGameStatus = GameStatus();
    mFrame = 1;
    mItemViews.clear();
    mCellViews.clear();
    mEntryViews.clear();

    GameStatus& status = mGameStatus;
    // The gift box is found after this number of new boosters. It isn't part of the game on the board.
    status.mGiftBoxThreshold =
        IsLevelKind(LevelKind::time_limited_level) ? std::numeric_limits<int>::max() - 1 : LookRandom().Range(3, 6);
    GameLog::Log("仅编辑器，礼盒出现所需的道具合成次数：{}", status.mGiftBoxThreshold);
    status.mBoosterCreationAllowed = !(IsCurrentLevel() && mLevelInfo->mIndex == 0); // the first taps of all
    status.mIsDifficultyRevised = mLevelInfo && mLevelInfo->HasRevisedVariant();
    if (status.mIsDifficultyRevised) GameLog::Log("这是一个难度修正关卡");
}

void GamePlay::TakeSettings(LevelFile& level) {
    GameStatus& status = mGameStatus;
    mTargetList = std::move(level.mTargets);
    mDropList = std::move(level.mDrops);
    mCubeColorPicker.SetWeights(mDropList);
    mCubeColorPicker.LogWeights();
    SumWeights(mDropList, status);
    status.mMoveLimit = IsLevelKind(LevelKind::time_limited_level) ? withoutMoveLimit : level.mMoveLimit;
    status.mInitialMoveLimit = status.mMoveLimit;
    status.mStarScore1 = level.mStarScore1;
    status.mStarScore2 = level.mStarScore2;
    status.mFullStarScore = level.mStarScore3;
    status.mEarlyDropMoves = level.mEarlyDropMoves;
}

void GamePlay::TakeCells(const std::vector<LevelFileCell>& cells) {
    GameStatus& status = mGameStatus;
    mBorder = {cells.front().mX, cells.front().mX, cells.front().mY, cells.front().mY};
    for (const LevelFileCell& cell : cells) {
        mBorder.mMinX = std::min(mBorder.mMinX, cell.mX);
        mBorder.mMaxX = std::max(mBorder.mMaxX, cell.mX);
        mBorder.mMinY = std::min(mBorder.mMinY, cell.mY);
        mBorder.mMaxY = std::max(mBorder.mMaxY, cell.mY);

        CellData data;
        data.mX = cell.mX;
        data.mY = cell.mY;
        data.mBubble = cell.mBubble;
        data.mCage = cell.mCage;
        data.mChains = cell.mChains;
        data.mGrass = cell.mGrass;
        data.mChainNet = cell.mChainNet;
        data.mTeleportId = TeleportId(cell.mTeleportId);
        data.mTeleportKind = ::GetTeleportKind(data.mTeleportId);
        data.mTeleportExit = FindTeleportExit(cells, data.mTeleportId);
        mCellGrid.Set(cell.mX, cell.mY, &Keep(data));

        const EItemType kind = cell.GetItemType();
        const EColorType color = EColorType(cell.mColor);
        if (kind == EItemType::shelf) mShelfGrid.Set(cell.mX, cell.mY, 1);
        if (kind == EItemType::cementWall) mCementWallGrid.Set(cell.mX, cell.mY, 1);
        status.mHasBalloonLauncher |=
            kind == EItemType::balloonLauncher_left || kind == EItemType::balloonLauncher_right;
        status.mBearCount += kind == EItemType::bear;
        if (kind == EItemType::balloon && IsRealColor(color) && !std::ranges::count(status.mBalloonColors, color))
            status.mBalloonColors.push_back(color);
    }
}

// Pieces above the board fall in before the drop table is asked. The rest are later pages.
void GamePlay::QueuePendingSpawns() {
    auto& waiting = mGameStatus.mPendingSpawns;
    auto& cells = mGameStatus.mOffBoardCells;
    for (std::size_t i = cells.size(); i-- > 0;) {
        if (cells[i].mY <= mBorder.mMaxY) continue;
        const PathPosition place = FindColumnPath(mGameStatus.mFallPaths, {cells[i].mX, cells[i].mY});
        if (place.mPath >= 0 && cells[i].mItemType != 0) {
            ItemData item = CreateItemData(cells[i]);
            item.mPathIndex = place.mPath;
            item.mPathStep = item.mViewStep = place.mStep;
            waiting.push_back(std::move(item));
        }
        cells.erase(cells.begin() + std::ptrdiff_t(i));
    }
    std::ranges::stable_sort(waiting, {}, &ItemData::mViewStep);
}
