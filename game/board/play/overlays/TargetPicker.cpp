/*
 * Turns a goal into cells worth hitting. PickTargets has GetPool build a pool of candidates, by a
 * rule that depends on the kind, and then draws from it at random. Some goals are hit directly,
 * some through another kind that stands in for them, and those that travel along a path through
 * whatever blocks their next step. The helpers only read the game and fill pools; the drawing and
 * the removal of repeated cells happen in PickTargets alone.
 */
#include "game/board/play/overlays/TargetPicker.h"

#include "engine/base/Choose.h"
#include "game/board/GamePlay.h"
#include "game/board/records/BoardSpace.h"

#include <algorithm>

namespace {

using enum EItemType;
using Pool = std::vector<PickedTarget>;

// The cell is the piece's lower left one, but the point is the centre of the whole piece. A piece
// of size 2 at (3, 4) gives cell (3, 4) and point (3.04, 3.8).
PickedTarget Aim(const ItemData& item) { return {item.mX, item.mY, item.GetLocalPosition()}; }

template <class Fits>
Pool AimAtPieces(const GamePlay& game, EItemType kind, const Fits& fits) {
    Pool pool;
    for (const ItemData* const item : game.GetElementsOfKind(kind, false, true, true))
        if (fits(*item)) pool.push_back(Aim(*item));
    return pool;
}
Pool AimAtPieces(const GamePlay& game, EItemType kind) {
    return AimAtPieces(game, kind, [](const ItemData&) { return true; });
}

// When something wants to leave the board, clearing the cell in its way brings the goal nearer.
void AimAtObstacle(const GamePlay& game, CellPos place, Pool& pool) {
    // A place without a cell adds nothing. A caged cell counts even when no piece is in it;
    // without a cage it needs a piece that is a hit target or a booster.
    const CellData* const cell = game.GetCell(place);
    if (!cell) return;
    const ItemData* const item = game.GetItemData(cell->mItemIndex);
    if (cell->mCage > 0 || (item && (item->mIsHitTarget || GamePlay::IsBooster(item->mItemType))))
        pool.push_back({place.mX, place.mY, GetCentre(place.mX, place.mY)});
}

// Looks one step ahead of where the view has come, not of mPathStep. A piece without a path adds
// nothing.
void AimInFrontOf(const GamePlay& game, const ItemData& item, Pool& pool) {
    const auto& paths = GamePlay::mGameStatus.mFallPaths;
    if (item.mPathIndex < 0) return;
    const auto& path = paths[std::size_t(item.mPathIndex)];
    // A negative step wraps to a huge number here and fails the size test below. So a view step of
    // -3 aims at nothing, while -1 gives 0, the head of the path.
    const std::size_t next = std::size_t(item.mViewStep + 1);
    if (next < path.size()) AimAtObstacle(game, path[next], pool);
    // A bear of size 2 is two columns wide, so the cell under its right half can block it too. For
    // a bear at (3, 4) that is (4, 3). It is checked even at the end of the path.
    if (item.mItemType == bear && item.mSize == 2) AimAtObstacle(game, {item.mX + 1, item.mY - 1}, pool);
}

Pool AimInFrontOfAll(const GamePlay& game, EItemType kind) {
    Pool pool;
    for (const ItemData* const item : game.GetElementsOfKind(kind, false, true, true)) {
        // A bird above level 1 is itself the target; from level 1 down, what stands in its way is.
        if (kind == bird && item->mLevel > 1) pool.push_back(Aim(*item)); // still in its cage
        else AimInFrontOf(game, *item, pool);
    }
    return pool;
}

Pool AimAtCubes(const GamePlay& game, EColorType color) {
    // Here autoMax stands for cubes of any colour.
    if (color == EColorType::autoMax) return AimAtPieces(game, cube);
    Pool pool;
    for (const ItemData* const item : game.GetCubesOfColor(color, true, true)) pool.push_back(Aim(*item));
    return pool;
}

// Matches on whether a piece has a colour at all: a goal with autoMax takes the coloured pieces, a
// goal with none the colourless ones.
Pool AimAtColored(const GamePlay& game, EItemType kind, EColorType color) {
    return AimAtPieces(game, kind, [&](const ItemData& item) {
        const bool hasColor = item.mColor != EColorType::none;
        return color == (hasColor ? EColorType::autoMax : EColorType::none);
    });
}

// Covers belong to cells and not to pieces, so the aim is the centre of the cell, even under a
// larger piece.
Pool AimAtCovers(const GamePlay& game, EItemType cover) {
    Pool pool;
    for (const CellPos cell : game.GetCellsWithOverlay(cover))
        pool.push_back({cell.mX, cell.mY, GetCentre(cell.mX, cell.mY)});
    return pool;
}

Pool GetPool(const GamePlay& game, EItemType kind, EColorType color) {
    switch (kind) {
        case cube: return AimAtCubes(game, color);
        case balloon:
        case box: return AimAtColored(game, kind, color);
        // Pencils and cakes are not aimed at themselves; the hit goes to the pencil box or the
        // oven.
        case pencil: return AimAtPieces(game, pencil_box);
        case cake: return AimAtPieces(game, oven);
        // A shelf at level 1 or below is left out.
        case shelf: return AimAtPieces(game, shelf, [](const ItemData& item) { return item.mLevel > 1; });
        case ball: {
            Pool pool = AimAtPieces(game, ball);
            // Baskets are a second choice, used only while no ball can be aimed at.
            return pool.empty() ? AimAtPieces(game, ball_basket) : pool;
        }
        case ice_breaker_up:
        case ice_breaker_down:
        case ice_breaker_left:
        case ice_breaker_right: {
            Pool pool;
            // The four directions share one pool, so a goal for one of them may send a hit to
            // another.
            for (const EItemType each : {ice_breaker_up, ice_breaker_down, ice_breaker_left, ice_breaker_right})
                std::ranges::copy(AimAtPieces(game, each), std::back_inserter(pool));
            return pool;
        }
        case cage:
        case bubble:
        case chains:
        case grass:
        case chainNet: return AimAtCovers(game, kind);
        case bear:
        case helicopter:
        case tortoise:
        case bird: return AimInFrontOfAll(game, kind);
        // No hit brings these goals nearer.
        case pencil_box:
        case timeBomb:
        case big_rocket:
        case breadMachine:
        case oven:
        case bubbleCannon_left:
        case bubbleCannon_right:
        case bubbleContainer:
        case propBox:
        case birdHouse:
        case flyBird:
        case mouse:
        case balloonLauncher_left:
        case balloonLauncher_right:
        case rocketBox:
        case ball_basket: return {};
        // This depends on the order of EItemType: a new kind gets targets here only if it stands
        // strictly between cube and key. Any other needs a case of its own.
        default: return kind > cube && kind < key ? AimAtPieces(game, kind) : Pool();
    }
}

} // namespace

// A GamePlay instance must exist, as it is used at once.
std::vector<PickedTarget> TargetPicker::PickTargets(EItemType kind, EColorType color, int count) {
    GamePlay& game = *GamePlay::GetInstance();
    Pool pool = GetPool(game, kind, color), picked;
    // A count of zero or less picks nothing, and a short pool ends the loop early. Two pieces
    // waiting for the same cell put it in the pool twice, so after each draw all entries with that
    // cell go, which keeps the results distinct.
    while (count-- > 0 && !pool.empty()) {
        const PickedTarget target = picked.emplace_back(TakeFrom(pool, game.GetRandom()));
        // A caged bird may also be what keeps another from leaving.
        std::erase_if(pool, [&](const PickedTarget& other) { return other.mX == target.mX && other.mY == target.mY; });
    }
    return picked;
}
