// A bubble first pops out of its source, and only then chooses its cell.
#include "game/board/play/overlays/BubbleCannonWindow.h"

#include "game/app/GameLog.h"
#include "game/board/GamePlay.h"

#include <algorithm>

void BubbleCannonWindow::LaunchBubble(Vec2 from, EDir side, int shot) {
    // Every side but left counts as right. The height varies more with the shot: not at all for
    // shot 0, by up to 40 units up or down for shot 2.
    PopOut(from, Vec2{side == EDir::left ? -200.f : 200.f, 0} + Jitter(20, 20 * float(shot)));
}
void BubbleCannonWindow::ReleaseBubble(Vec2 from) { PopOut(from, Jitter(200, 200)); }

// The bubble counts as flying from its hop on. FlyOn then either hands the count to FlyToCell,
// which lowers it on landing, or lowers it itself.
void BubbleCannonWindow::PopOut(Vec2 from, Vec2 hop) {
    Object& bubble = AddFlying("bubble", ToFlightSpace(from));
    // A hop of 200 units takes 0.4 seconds, with or without looks.
    const float seconds = hop.Length() / 500;
    ++mFlying;
    MoveTo(&bubble, bubble.position + hop, seconds, Ease::OutSine).Then({this, [this, &bubble] { FlyOn(bubble); }});
    if (!GamePlay::hasLooks) return;
    bubble.scale = {0, 0};
    ScaleTo(&bubble, 1, seconds, Ease::OutBack);
}

void BubbleCannonWindow::FlyOn(Object& bubble) {
    const std::optional<CellPos> cell = PickTarget();
    if (!cell) {
        GameLog::Log("仅在编辑器下输出，气泡，获取不到目标位置");
        // No landing follows here, so the count has to be lowered by hand.
        --mFlying;
        return bubble.Destroy();
    }
    const Vec2 from = bubble.position, to = ToFlightSpace(*cell);
    // The control point lies up to 200 units above or below the higher end of the flight.
    FlyToCell(bubble, {(from.x + to.x) / 2, std::max(from.y, to.y) + Jitter(0, 200).y}, *cell, 1);
}

void BubbleCannonWindow::Land(CellPos cell) { Game().AddBubbleAt(cell.mX, cell.mY, false); }

// Chooses cubes without a bubble first, and then whatever a bubble may cover.
std::optional<CellPos> BubbleCannonWindow::PickTarget() {
    std::vector<CellPos> cubes = GetCells(Game().GetElementsOfKind(EItemType::cube, true, false, false));
    // This looks at bubbles already on the board; TakeTarget then leaves out cells that other
    // bubbles are still flying to.
    std::erase_if(cubes, [](CellPos cell) { return Game().GetCell(cell)->mBubble > 0; });
    const auto cube = TakeTarget(std::move(cubes));
    return cube ? cube : TakeTarget(Game().GetBubbleFreeCells());
}

// The cells are given, so they don't pass through TakeTarget, and a bubble from PickTarget may
// choose one of them meanwhile.
void BubbleCannonWindow::LaunchMissiles(const std::vector<CellPos>& cells, Vec2 from) {
    for (const CellPos cell : cells) {
        Object& missile = AddFlying("bubble", ToFlightSpace(from));
        const Vec2 to = ToFlightSpace(cell);
        const float seconds = (to - missile.position).Length() / 500;
        missile.scale = {0, 0};
        // The missile grows while it moves, then shakes for 0.3 seconds, and only after that is
        // the bubble put on the board. A way of 1000 units thus takes 2.3 seconds in all.
        Sequence(&missile)
            .Append(MoveTo(&missile, to, seconds, Ease::OutBack))
            .Join(ScaleTo(&missile, 1, seconds, Ease::OutBack))
            .Append(ShakeScale(&missile, {0.3f, 0.3f}, 0.3f))
            .Then({this, [cell, &missile] {
                       Game().AddBubbleAt(cell.mX, cell.mY, true);
                       missile.Destroy();
                   }});
    }
}
