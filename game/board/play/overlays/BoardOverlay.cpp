/*
 * Turns board points into flight space, makes the flying objects, moves them along curves and
 * keeps the list of cells aimed at. To send something to a cell, a derived overlay takes the cell
 * with TakeTarget, makes the object with AddFlying, raises mFlying itself and calls FlyToCell. The
 * end of that flight lowers the count, releases the cell and calls Land. Count and cell have to
 * stay paired with a flight: a count left over keeps IsBusy true, and a cell left over is not
 * drawn again before Clear.
 */
#include "game/board/play/overlays/BoardOverlay.h"

#include "engine/base/Choose.h"
#include "engine/base/Curves.h"
#include "engine/picture/Image.h"
#include "game/board/GamePlay.h"
#include "game/board/records/BoardSpace.h"

#include <algorithm>

static constexpr float unitsPerBoardUnit = 100;

GamePlay& BoardOverlay::Game() { return *GamePlay::GetInstance(); }

// An overlay with a queue of its own overrides this, and has to call it as well as empty the
// queue.
void BoardOverlay::Clear() {
    mFlying = 0;
    mTargets.clear();
    GetObject().DestroyChildren();
}

// The offset puts the middle of the border at (0, -28) in flight space.
static Vec2 GetOrigin() { return GetMiddle(GamePlay::GetInstance()->mBorder) + Vec2{0, 0.28f}; }

Vec2 BoardOverlay::ToFlightSpace(Vec2 boardPoint) { return (boardPoint - GetOrigin()) * unitsPerBoardUnit; }
Vec2 BoardOverlay::ToFlightSpace(CellPos cell) { return ToFlightSpace(GetCentre(cell.mX, cell.mY)); }
// Slots 0 to 3 lie at x = -135, -45, 45 and 135.
Vec2 BoardOverlay::GetCounterPoint(int targetSlot) { return {-135 + 90 * float(targetSlot), 540}; }

Vec2 BoardOverlay::Jitter(float x, float y) {
    Random& random = Game().GetRandom();
    return {random.Range(-x, x), random.Range(-y, y)};
}

Object& BoardOverlay::AddFlying(std::string_view picture, Vec2 from, Vec2 size) {
    // With this place and scale, a child's position is its point in flight space, so FlyTo can
    // write flight points straight into it.
    GetObject().position = GetOrigin();
    GetObject().scale = Vec2{1, 1} * (1 / unitsPerBoardUnit);
    Object& flying = GetObject().AddChild(std::string(picture));
    flying.position = from;
    // Without looks the object still exists and flies, since landings and their effects hang on
    // its tween.
    if (GamePlay::hasLooks) {
        flying.SetSize(size);
        Image& image = flying.Add<Image>();
        image.picture = picture;
        image.sortingOrder = 10;
    }
    return flying;
}

Tween BoardOverlay::FlyTo(Object& flying, Vec2 control, Vec2 to, float seconds, Ease ease) {
    // The start is copied now, so the object must already stand where its flight begins.
    return ::Animate(flying.GetWorld(), &flying, seconds, ease, [=, &flying, from = flying.position](float part) {
        flying.position = BezierCurve::GetQuadraticPoint(part, from, control, to);
    });
}

void BoardOverlay::FlyToCell(Object& flying, Vec2 control, CellPos cell, float seconds) {
    const auto land = [this, &flying, cell] {
        --mFlying;
        // The cell is free again before Land runs, so Land may already aim at it anew.
        ReleaseTarget(cell);
        Land(cell);
        flying.Destroy();
    };
    FlyTo(flying, control, ToFlightSpace(cell), seconds).Then({this, land});
}

std::optional<CellPos> BoardOverlay::TakeTarget(std::vector<CellPos> cells) {
    // Each overlay knows only its own targets; two different overlays can still aim at one cell.
    std::erase_if(cells, [&](CellPos cell) { return std::ranges::find(mTargets, cell) != mTargets.end(); });
    if (cells.empty()) return std::nullopt;
    return mTargets.emplace_back(ChooseFrom(cells, Game().GetRandom()));
}

std::optional<CellPos> BoardOverlay::TakeCubeOrGap() {
    // A gap is tried only when no cube is left that this overlay doesn't already aim at.
    const auto cube = TakeTarget(GetCells(Game().GetElementsOfKind(EItemType::cube, true, false, false)));
    return cube ? cube : TakeTarget(Game().GetEmptyCells());
}

std::vector<CellPos> BoardOverlay::GetCells(const std::vector<ItemData*>& items) {
    std::vector<CellPos> cells;
    for (const ItemData* item : items) cells.push_back({item->mX, item->mY});
    return cells;
}
