/*
 * Sends rockets up from the given points, chooses a cell for a rocket on request, and carries out
 * its hit. The count in mFlying rises before each launch and falls again through OnRocketHit or
 * OnNoTarget. PickTarget asks TakeTarget for a cell first, and OnRocketHit hands the cell back
 * through ReleaseTarget.
 */
#include "game/board/play/overlays/RocketBoxWindow.h"

#include "engine/base/Choose.h"
#include "game/board/GamePlay.h"
#include "game/board/play/overlays/RocketBoxMissileObj.h"

#include <algorithm>

void RocketBoxWindow::LaunchRockets(const std::vector<Vec2>& points) {
    for (const Vec2 point : points) {
        const Vec2 up = Vec2{0, 200} + Jitter(60, 20);
        ++mFlying;
        AddFlying("rocket_vertical", ToFlightSpace(point), {60, 60}).Add<RocketBoxMissileObj>().Launch(up);
    }
}

// Chooses cells that help with an open goal, otherwise any cube. When there are fewer than rockets, some are hit more
// than once.
std::optional<PickedTarget> RocketBoxWindow::PickTarget() {
    std::vector<PickedTarget> open;
    const auto add = [&](EItemType kind, EColorType color, int count) {
        std::ranges::copy(TargetPicker::PickTargets(kind, color, count), std::back_inserter(open));
    };
    for (const LevelTarget& target : Game().mTargetList) {
        const bool isGold = target.mItemType == EItemType::gold_element;
        // Gold asks for 100 whatever its count says. Other goals ask for the rest: with 12
        // required and 9 counted, up to 3 cells are added, and a goal already met adds none.
        const int missing = isGold ? 100 : target.mRequired - target.mCount;
        if (missing > 0) add(target.mItemType, target.mColor, missing);
    }
    if (open.empty()) add(EItemType::cube, EColorType::autoMax, 1);
    if (open.empty()) return std::nullopt;

    std::vector<CellPos> cells;
    for (const PickedTarget& target : open) cells.push_back({target.mX, target.mY});
    const std::optional<CellPos> free = TakeTarget(cells);
    const CellPos cell = free ? *free : ChooseFrom(cells, Game().GetRandom());
    // The list of cells was filled in the order of open, so an index in one fits the other. A cell
    // wanted by two goals gives its first entry.
    return open[std::size_t(std::ranges::find(cells, cell) - cells.begin())];
}

void RocketBoxWindow::OnRocketHit(const PickedTarget& target) {
    --mFlying;
    ReleaseTarget({target.mX, target.mY});
    Game().HitCell(target.mX, target.mY);
    Game().PlayEffect("mEffect_RocketBox_Explode", target.mPosition, 2);
    PlaySound("sound_rocket_explode");
}
