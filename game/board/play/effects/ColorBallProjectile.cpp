#include "game/board/play/effects/ColorBallProjectile.h"

#include "engine/base/Curves.h"
#include "engine/scene/Tween.h"
#include "game/board/play/effects/ColorSweep.h"
#include "game/board/records/BoardSpace.h"

#include <algorithm>

void ColorBallProjectile::Launch(ColorSweep& owner, CellPos target) {
    const Vec2 start = GetObject().position;
    const Vec2 end = GetCentre(target.mX, target.mY) - owner.GetObject().position;
    const Vec2 top{start.x + (end.x - start.x) * 0.75f, std::max(start.y, end.y) + 1};
    const auto fly = [this, start, top, end](float t) {
        GetObject().position = BezierCurve::GetQuadraticPoint(t, start, top, end);
    };
    NumberTo(this, 0, 1, 0.4f, fly, Ease::Linear).Then({this, [this, target, to = Ref<ColorSweep>(&owner)] {
                                                            if (!to) return;
                                                            to->OnArrived(target);
                                                            GamePlay::GetInstance()->PlayEffect(
                                                                "mEffect_same_end", GetCentre(target.mX, target.mY));
                                                        }});
}
