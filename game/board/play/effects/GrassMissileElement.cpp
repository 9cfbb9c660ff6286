#include "game/board/play/effects/GrassMissileElement.h"

#include "game/board/records/BoardSpace.h"

void GrassMissileElement::FlyTo(int x, int y) {
    const Vec2 target = GetCentre(x, y);
    const float seconds = (target - GetObject().position).Length() / 2.5f;
    GetObject().scale = {0, 0};
    Sequence(this)
        .Append(MoveTo(this, target, seconds, Ease::OutBack))
        .Join(ScaleTo(this, GamePlay::mGameStatus.mBoardScale, seconds, Ease::OutBack))
        .Then({this, [this, x, y] {
                   Game().AddGrassAt(x, y, true);
                   GetObject().Destroy();
               }});
}
