#include "game/board/play/overlays/BalloonLauncherWindow.h"

#include "game/board/GamePlay.h"
#include "game/board/play/overlays/Heading.h"

void BalloonLauncherWindow::LaunchBalloon(Vec2 from, EDir side, int spread) {
    const Vec2 aside = Vec2{side == EDir::left ? -200.f : 200.f, 0} + Jitter(20, 20 * float(spread));
    const std::optional<CellPos> cell = TakeCubeOrGap();
    if (!cell) return;
    Object& balloon = AddFlying("balloon", ToFlightSpace(from));
    const Vec2 to = ToFlightSpace(*cell), control = balloon.position + aside * (500 / aside.Length());
    ++mFlying;
    FlyToCell(balloon, control, *cell, GetBowLength(balloon.position, control, to) / 750);
    if (!GamePlay::hasLooks) return;
    balloon.Add<Heading>();
    balloon.scale = {0, 0};
    ScaleTo(&balloon, 1, 0.05f, Ease::Linear);
}

void BalloonLauncherWindow::Land(CellPos cell) { Game().ReplaceCubeWith(cell.mX, cell.mY, EItemType::balloon); }
