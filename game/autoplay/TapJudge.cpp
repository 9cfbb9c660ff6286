// The weights were found by playing: each change was tried on a few thousand levels.
#include "game/autoplay/TapJudge.h"

#include "game/board/records/ItemTraits.h"
#include "game/board/records/Targets.h"

#include <algorithm>
#include <cstdlib>

namespace { // where `clock` isn't the system's

using enum EItemType;

constexpr int everywhere = 99;

bool IsMachine(EItemType kind) { return kind == oven || GamePlay::ThrowsThings(kind); }
bool WantsDown(const ItemData& item) {
    return item.mItemType == bear || item.mItemType == helicopter || (item.mItemType == bird && item.mLevel == 1);
}

// The goal that a piece helps when it isn't a goal itself.
EItemType GetGoal(EItemType kind) {
    switch (kind) {
        case breadMachine: return bread;
        case bubbleCannon_left:
        case bubbleCannon_right:
        case bubbleContainer: return bubble;
        case balloonLauncher_left:
        case balloonLauncher_right: return balloon;
        case ball_basket: return ball;
        default: return IsIceBreaker(kind) ? ice_breaker_up : kind;
    }
}

// Whether a piece takes a hit from a cube of this color there.
bool Minds(const ItemData& item, EColorType color, CellPos from) {
    if (item.mColor != EColorType::none && item.mColor != color) return false;
    const auto isIn = [&](const std::vector<EColorType>& colors) { return std::ranges::count(colors, color) > 0; };
    switch (item.mItemType) {
        case penguin: return item.mOpenStatus == EOpenStatus::open;
        case compass: return item.mDir == GamePlay::GetDirection({item.mX, item.mY}, from);
        case windmill: return isIn(item.mWindmillColors);
        case huoJian: return isIn(item.mHuoJianColors);
        case paint_box: return isIn(item.mPaintBoxColors);
        case dieHanTa: return !item.mDieHanTaColors.empty() && item.mDieHanTaColors.front() == color;
        case nuclear_device: return isIn(item.mColorSlots);
        default: return true;
    }
}

// How much haste a piece needs, because it goes off, spreads, or mends itself.
double GetHaste(const ItemData& item) {
    switch (item.mItemType) {
        case timeBomb: return 60.0 / std::max(1, item.mTimer);
        case virus: return 8;
        case ufo:
        case clock: return item.mLevel == 1 ? 6 : 0;
        default: return 0;
    }
}

} // namespace

TapJudge::TapJudge(const GamePlay& game) : mGame(game) {
    for (const LevelTarget& goal : game.mTargetList) mOpen.push_back(std::max(0, goal.mRequired - goal.mCount));
}

double TapJudge::Judge(CellPos tap) {
    mLeft = mOpen;
    const ItemData& item = *mGame.GetItemAt(tap.mX, tap.mY);
    if (GamePlay::IsBooster(item.mItemType)) return JudgeBooster(item);
    const std::vector<int>& group = *mGame.GetGroupOf(item.mIndex);
    return JudgeGroup(group) + JudgeNewBooster(group.size(), {item.mX, item.mY});
}

// Points for what a tap takes of a goal. It can't take the same part twice.
double TapJudge::Take(EItemType kind, EColorType color, double share) {
    const int goal = FindTargetSlot(mGame.mTargetList, GetGoal(kind), color);
    if (goal < 0) return 0;
    double& left = mLeft[std::size_t(goal)];
    const double taken = std::min(left, share);
    left -= taken;
    return 10 * taken;
}

double TapJudge::JudgeGroup(const std::vector<int>& cubes) {
    double value = 0;
    std::vector<const CellData*> seen;
    EColorType color = EColorType::none;
    for (const int index : cubes) {
        const ItemData& popped = *mGame.GetItemData(index);
        const CellData& cell = *mGame.GetCell(popped.mX, popped.mY);
        color = popped.mColor;
        seen.push_back(&cell);
        value += JudgePoppedCube(popped, cell);
    }
    for (std::size_t i = 0; i < cubes.size(); ++i) {
        const CellPos from{seen[i]->mX, seen[i]->mY};
        for (const CellPos side : FourSides) {
            const CellData* const cell = mGame.GetCell(from.mX + side.mX, from.mY + side.mY);
            if (!cell || std::ranges::find(seen, cell) != seen.end()) continue;
            seen.push_back(cell);
            value += JudgeBeside(*cell, color, from);
        }
    }
    return value;
}

double TapJudge::JudgePoppedCube(const ItemData& popped, const CellData& cell) {
    if (cell.mChains > 0) return JudgeCover(cell);
    double value =
        0.4 * Take(EItemType::cube, popped.mColor) + JudgeLift({cell.mX, cell.mY}) + JudgeFuel(popped.mColor);
    if (cell.mBubble > 0) value += Take(EItemType::bubble, EColorType::none);
    return value;
}

// Points for the booster that a large group leaves. They also depend on where it will stand.
double TapJudge::JudgeNewBooster(std::size_t cubes, CellPos place) {
    if (cubes < 5) return 0.5 * double(cubes);
    if (cubes >= 9) return 22;
    if (cubes >= 7) return 12 + 0.4 * JudgeArea(place, 1, 1);
    return 8 + 0.2 * (JudgeArea(place, everywhere, 0) + JudgeArea(place, 0, everywhere));
}

double TapJudge::JudgeBeside(const CellData& cell, EColorType color, CellPos from) {
    if (cell.mCage > 0 || cell.mGrass > 0) return JudgeCover(cell);
    const ItemData* const item = mGame.GetItemData(cell.mItemIndex);
    if (!item || cell.mChainNet > 0) return 0;
    if (IsMachine(item->mItemType)) return Take(item->mItemType, item->mColor, 0.5);
    if (!item->mHitBySideBlast || !Minds(*item, color, from)) return 0;
    return JudgePiece(*item) + GetHaste(*item);
}

double TapJudge::JudgeCover(const CellData& cell) {
    const auto open = [&](EItemType cover, int level) { return 2 + Take(cover, EColorType::none, 1.0 / level); };
    if (cell.mCage > 0) return open(EItemType::cage, cell.mCage);
    if (cell.mGrass > 0) return open(EItemType::grass, cell.mGrass);
    if (cell.mChainNet > 0) return open(EItemType::chainNet, cell.mChainNet);
    return open(EItemType::chains, cell.mChains);
}

double TapJudge::JudgePiece(const ItemData& item) {
    const bool isTakenInParts = item.mHitMode != ElementHitMode::destroy;
    return Take(item.mItemType, item.mColor, isTakenInParts ? 1 : 1.0 / std::max(1, item.mLevel)) +
           (item.mItemType == EItemType::cube ? 0 : 1.5);
}

double TapJudge::JudgeLift(CellPos cell) const {
    double value = 0;
    for (int y = cell.mY + 1; y <= mGame.mBorder.mMaxY; ++y) {
        const ItemData* const item = mGame.GetItemAt(cell.mX, y);
        if (item && WantsDown(*item) && FindTargetSlot(mGame.mTargetList, item->mItemType, item->mColor) >= 0)
            value += 3;
    }
    return value;
}

double TapJudge::JudgeFuel(EColorType color) const {
    for (const ItemData* const item : mGame.mItems)
        if (item && item->mItemType == EItemType::big_rocket && item->mColor == color && item->mLevel > 0) return 3;
    return 0;
}

double TapJudge::JudgeHit(const CellData& cell) {
    if (cell.IsCovered() || cell.mChains > 0) return JudgeCover(cell);
    const double pop = cell.mBubble > 0 ? Take(EItemType::bubble, EColorType::none) : 0;
    const ItemData* const item = mGame.GetItemData(cell.mItemIndex);
    if (!item || WantsDown(*item)) return pop;
    if (GamePlay::IsBooster(item->mItemType)) return pop + 4;
    return pop + JudgePiece(*item) + 0.3 + JudgeLift({cell.mX, cell.mY});
}

double TapJudge::JudgeArea(CellPos middle, int columns, int rows) {
    double value = 0;
    const BoardBorder& border = mGame.mBorder;
    for (int x = std::max(border.mMinX, middle.mX - columns); x <= std::min(border.mMaxX, middle.mX + columns); ++x)
        for (int y = std::max(border.mMinY, middle.mY - rows); y <= std::min(border.mMaxY, middle.mY + rows); ++y)
            if (const CellData* const cell = mGame.GetCell(x, y)) value += JudgeHit(*cell);
    return value;
}

double TapJudge::JudgeColor(EColorType color) {
    double value = 0;
    mGame.ForEachItem([&](const ItemData& item) {
        if (item.mItemType == EItemType::cube && item.mColor == color)
            value += JudgeHit(*mGame.GetCell(item.mX, item.mY));
    });
    return value;
}

double TapJudge::JudgeBooster(const ItemData& booster) {
    const CellPos place{booster.mX, booster.mY};
    const std::vector<int>* const group = mGame.GetGroupOf(booster.mIndex);
    if (group && group->size() > 1) return JudgeCombination(*group, place);
    constexpr double patience = 8; // it may meet another one
    if (booster.mItemType == EItemType::colorBall) return JudgeColor(booster.mColor) - patience;
    if (booster.mItemType == EItemType::bomb) return JudgeArea(place, 1, 1) - patience;
    const bool isLevel = booster.mRocketType == ERocketType::horizontal;
    return JudgeArea(place, isLevel ? everywhere : 0, isLevel ? 0 : everywhere) - patience;
}

double TapJudge::JudgeCombination(const std::vector<int>& boosters, CellPos place) {
    const auto count = [&](EItemType kind) {
        return std::ranges::count_if(boosters, [&](int index) { return mGame.GetItemData(index)->mItemType == kind; });
    };
    const auto balls = count(EItemType::colorBall), bombs = count(EItemType::bomb);
    if (balls > 0) return (balls > 1 ? 1 : 0.6) * JudgeArea(place, everywhere, everywhere);
    if (bombs > 1) return JudgeArea(place, 3, 3);
    const int width = bombs > 0 ? 1 : 0;
    return JudgeArea(place, everywhere, width) + JudgeArea(place, width, everywhere);
}

std::vector<CellPos> FindTaps(const GamePlay& game) {
    std::vector<CellPos> taps;
    const auto canBeTapped = [&](const ItemData& item) {
        const CellData* const cell = game.GetCell(item.mX, item.mY);
        return cell && !cell->IsCovered() && cell->mChains <= 0 && !item.mIsMoving;
    };
    for (const ElementGroup& group : game.mTapGroups) {
        if (group.mItemIndices.size() < 2) continue;
        for (const int index : group.mItemIndices) {
            const ItemData& cube = *game.GetItemData(index);
            if (cube.mItemType != EItemType::cube || !canBeTapped(cube)) continue;
            taps.push_back({cube.mX, cube.mY});
            break;
        }
    }
    game.ForEachItem([&](const ItemData& item) {
        if (GamePlay::IsBooster(item.mItemType) && canBeTapped(item)) taps.push_back({item.mX, item.mY});
    });
    return taps;
}

CellPos ChooseBestTap(const GamePlay& game, const std::vector<CellPos>& taps, Random& taste) {
    TapJudge judge(game);
    CellPos best = taps.front();
    double most = -1000;
    for (const CellPos tap : taps) {
        const double value = judge.Judge(tap) + 0.01 * taste.Range(0, 100);
        if (value > most) most = value, best = tap;
    }
    return best;
}
