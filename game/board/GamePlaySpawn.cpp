// Chooses what falls in: draws from the drop table, pieces that the goals still need, and colours.
#include "engine/base/Choose.h"
#include "game/app/levels/ProgressManager.h"
#include "game/board/GamePlay.h"
#include "game/board/play/overlays/ItemCollectWindow.h"

#include <algorithm>
#include <cmath>

const DropInfo& GamePlay::ChooseDrop(bool cubesOnly) {
    return ::ChooseDrop(mDropList, mGameStatus, mRandom, cubesOnly);
}
EColorType GamePlay::ChooseDropColor() { return ::ChooseDropColor(mDropList, mGameStatus, mRandom); }

// Bells count for events and never change the game, so they don't use its random numbers.
static bool RollBell() {
    if (!GamePlay::IsLevelKind(LevelKind::normal) || LookRandom().Range(0, 100) >= 10) return false;
    return GamePlay::mLevelInfo->mIndex >= GetReachedLevel() && hasBells();
}

// Draws what the level leaves open for a new piece. All compasses of a board point the same way.
void GamePlay::DrawOpenValues(ItemData& item) {
    switch (item.mItemType) {
        case EItemType::rocket: item.mRocketType = ERocketType(mRandom.Range(0, 2)); break;
        case EItemType::cube: item.mHasBell = RollBell(); [[fallthrough]];
        case EItemType::box:
        case EItemType::colorBall:
        case EItemType::balloon:
        case EItemType::timeBomb:
            if (item.mColor == EColorType::autoMax) item.mColor = ChooseDropColor();
            break;
        case EItemType::magicPotion: item.mColor = ChooseDropColor(); break; // whatever its row says
        case EItemType::compass: {
            const auto compasses = GetElementsOfKind(EItemType::compass, true, true, true);
            item.mDir = compasses.empty() ? EDir::up : compasses.front()->mDir;
            break;
        }
        case EItemType::penguin:
        case EItemType::mouse: item.mOpenStatus = mRandom.Range(0, 2) ? EOpenStatus::close : EOpenStatus::open; break;
        default: break;
    }
}

ItemData GamePlay::DrawItem() {
    const DropInfo& drop = ChooseDrop(false);
    ItemData item = CreateDefaultItem(drop.mItemType);
    item.mColor = drop.mColor;
    item.mLevel = drop.mLevel;
    DrawOpenValues(item);
    return item;
}

// Adds pieces that the goals need and the drop table doesn't have: a few at a time, and never more than the goals can
// use.
std::vector<ItemData> GamePlay::InjectTargetItems(int cubes) {
    const int quota = int(float(cubes) * 0.15f);
    std::vector<ItemData> wanted;
    for (const LevelTarget& target : mTargetList) {
        const EItemType kind = target.mItemType;
        const ItemData sample = CreateDefaultItem(kind);
        const auto isOfKind = [&](const DropInfo& drop) { return drop.mItemType == kind; };
        if (!sample.mCanFall || sample.mSize == 2 || std::ranges::any_of(mDropList, isOfKind)) continue;
        const int need = target.mRequired - target.mCount, present = CountElementsOfKind(kind, true);
        if (present >= need) continue;
        int most = std::clamp(std::clamp(quota - present, 0, need - present), 0, 2);
        if (kind == EItemType::bear) most = std::clamp(most, 0, std::max(0, mGameStatus.mBearCount - present));
        if (most <= 0) continue;
        for (int count = mRandom.Range(1, most + 1); count > 0; --count) {
            ItemData item = sample;
            if (DressTargetItem(item, target)) wanted.push_back(std::move(item));
        }
    }
    return wanted;
}

// Completes a piece that a goal needs. False for kinds that never come this way, or not now.
bool GamePlay::DressTargetItem(ItemData& item, const LevelTarget& target) {
    const bool isCollecting = ItemCollectWindow::GetInstance().IsBusy();
    switch (item.mItemType) {
        case EItemType::balloon:
            if (mGameStatus.mHasBalloonLauncher) return false;
            if (target.mColor != EColorType::autoMax) return true;
            item.mColor = ChooseDropColor();
            if (const auto& colors = mGameStatus.mBalloonColors; !colors.empty())
                item.mColor = ChooseFrom(colors, mRandom);
            return true;
        case EItemType::magicPotion: item.mColor = ChooseDropColor(); return true;
        case EItemType::bear: item.mDir = EDir(mRandom.Range(0, 5)); return !isCollecting;
        case EItemType::helicopter: return !isCollecting;
        case EItemType::nanGua: item.mLevel = 3; return true;
        case EItemType::paintedEggshell:
        case EItemType::smallPig:
        case EItemType::candy:
        case EItemType::ufo: item.mLevel = 2; return true;
        case EItemType::horse:
        case EItemType::movingPig: return true;
        case EItemType::compass:
        case EItemType::penguin: DrawOpenValues(item); return true;
        default: return false;
    }
}

// A level that is made easier or harder draws new cubes towards or away from the colours beside them.
void GamePlay::ChooseCubeColors(const std::vector<int>& spawned) {
    if (std::abs(mDifficultyFactor - 1) < 0.001f) return;
    for (const int index : spawned) mItems[std::size_t(index)]->mColorPicked = false;
    for (const int index : spawned) {
        ItemData& cube = *mItems[std::size_t(index)];
        if (cube.mItemType != EItemType::cube) continue;
        std::array<int, 7> neighbours{};
        // Where there is no cell, the one below that counts.
        for (const auto [dx, dy] : {CellPos{-1, 0}, CellPos{1, 0}, CellPos{0, -1}}) {
            const int x = cube.mX + dx, y = GetCell(cube.mX + dx, cube.mY + dy) ? cube.mY + dy : cube.mY + dy - 1;
            const ItemData* const other = GetItemAt(x, y);
            if (other && other->mItemType == EItemType::cube && other->mColorPicked && unsigned(other->mColor) < 7)
                ++neighbours[std::size_t(other->mColor)];
        }
        cube.mColor = mCubeColorPicker.PickColor(mDifficultyFactor, neighbours, mRandom);
        cube.mColorPicked = true;
        RefreshElementView(index);
    }
}

// How a strategy changes a level: the factor depends on how much is left of its goals, in quarters.
static float GetStrategyFactor(StrategyId strategy, float left) {
    struct Row {
        StrategyId strategy;
        float quarters[4]; // the last quarter of the goals comes first
    };
    static constexpr Row rows[] = {
        {StrategyId::Reduce_Difficulty_1, {1, 1, 1, 2}},
        {StrategyId::Reduce_Difficulty_2, {1, 1, 1.6f, 2}},
        {StrategyId::Reduce_Difficulty_3, {1, 1.6f, 2, 2.4f}},
        {StrategyId::Increase_Difficulty_1, {0.2f, 1, 1, 1}},
        {StrategyId::Increase_Difficulty_2, {0.2f, 0.4f, 1, 1}},
        {StrategyId::Increase_Difficulty_3, {0.2f, 0.4f, 0.6f, 1}},
    };
    const auto row = std::ranges::find(rows, strategy, &Row::strategy);
    return row == std::end(rows) ? 1 : row->quarters[std::min(3, int(left * 4))];
}

void GamePlay::UpdateDifficulty() {
    const GameStatus& status = mGameStatus;
    const bool isFixed = status.mIsDifficultyRevised || !IsCurrentLevel();
    // Towards the end of its moves, a level isn't made harder any more.
    const bool isLate = CurrentLevel::mDifficultyStrategy >= StrategyId::Increase_Difficulty_1 &&
                        float(status.mMovesUsed) > 0.8f * float(status.mInitialMoveLimit);
    mDifficultyFactor =
        isFixed || isLate ? 1 : GetStrategyFactor(CurrentLevel::mDifficultyStrategy, GetRemainingTargetFraction());
}
