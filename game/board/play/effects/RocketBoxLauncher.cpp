#include "game/board/play/effects/RocketBoxLauncher.h"

#include "game/board/play/overlays/RocketBoxWindow.h"

void RocketBoxLauncher::Play(int x, int y) {
    mHold.ReserveCells({{x, y}});
    Fire();
}

Routine RocketBoxLauncher::Fire() {
    PlaySound("sound_blasting_fuse");
    co_await Seconds(0.46f);
    PlaySound("sound_rocket_launch");
    mHold.ReleaseCells();
    const Vec2 centre = GetObject().position;
    RocketBoxWindow::GetInstance().LaunchRockets({centre - Vec2{0.15f, 0}, centre, centre + Vec2{0.15f, 0}});
    GetObject().Destroy();
}
