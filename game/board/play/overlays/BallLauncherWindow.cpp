// Each ball chooses its cube as soon as it is thrown.
#include "game/board/play/overlays/BallLauncherWindow.h"

#include "game/app/GameLog.h"
#include "game/board/GamePlay.h"

void BallLauncherWindow::LaunchBall(Vec2 from) {
    const std::optional<CellPos> cell = TakeCubeOrGap();
    if (!cell) {
        GameLog::Log("a ball found no target");
        return Game().DecreaseTargetCount(EItemType::ball); // so that the level can still be won
    }
    Object& ball = AddFlying("ball", ToFlightSpace(from));
    const Vec2 to = ToFlightSpace(*cell), control = (ball.position + to) * 0.5f + Vec2{0, 500};
    ++mFlying;
    FlyToCell(ball, control, *cell, GetBowLength(ball.position, control, to) / 1500);
    if (!GamePlay::hasLooks) return;
    ball.scale = {0, 0};
    ScaleTo(&ball, 1, 0.05f, Ease::Linear);
}

void BallLauncherWindow::Land(CellPos cell) { Game().ReplaceCubeWith(cell.mX, cell.mY, EItemType::ball); }
