#include "game/board/play/overlays/BalloonLauncherWindow.h"

#include "game/app/GameLog.h"
#include "game/board/GamePlay.h"

#include <cmath>
#include <numbers>

// Turns a balloon so that its top points the way it moves.
class BalloonHeading : public Component {
    void OnCreated() override { mLast = GetObject().position; }
    void OnAnimate() override {
        const Vec2 step = GetObject().position - std::exchange(mLast, GetObject().position);
        if (step.Length() > 0) GetObject().rotation = std::atan2(-step.x, step.y) * 180 / std::numbers::pi_v<float>;
    }

    Vec2 mLast;
};

void BalloonLauncherWindow::LaunchBalloon(Vec2 from, EDir side, int spread) {
    const Vec2 aside = Vec2{side == EDir::left ? -200.f : 200.f, 0} + Jitter(20, 20 * float(spread));
    const std::optional<CellPos> cell = TakeCubeOrGap();
    if (!cell) return GameLog::Log("a balloon found no target");
    Object& balloon = AddFlying("balloon", ToFlightSpace(from));
    const Vec2 to = ToFlightSpace(*cell), control = balloon.position + aside * (500 / aside.Length());
    ++mFlying;
    FlyToCell(balloon, control, *cell, GetBowLength(balloon.position, control, to) / 750);
    if (!GamePlay::hasLooks) return;
    balloon.Add<BalloonHeading>();
    balloon.scale = {0, 0};
    ScaleTo(&balloon, 1, 0.05f, Ease::Linear);
}

void BalloonLauncherWindow::Land(CellPos cell) { Game().ReplaceCubeWith(cell.mX, cell.mY, EItemType::balloon); }
