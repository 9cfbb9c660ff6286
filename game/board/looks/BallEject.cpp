// Lets a ball that is no longer needed jump off the board, to either side. Its lengths are in canvas units.
#include "engine/base/Curves.h"
#include "engine/base/Random.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"

class BallEject : public Component {
    void OnStarted() override {
        Object& ball = GetObject();
        const Vec2 from = ball.position, to = from + Vec2{LookRandom().Range(0, 2) ? 300.0f : -300.0f, -800};
        const Vec2 top = (from + to) * 0.5f + Vec2{0, 900};
        const float seconds = ((top - from).Length() + (to - top).Length()) / 2000;
        ::Animate(GetWorld(), &ball, seconds, Ease::Linear,
                  [=, &ball](float part) { ball.position = BezierCurve::GetQuadraticPoint(part, from, top, to); });
        RotateTo(&ball, to.x < from.x ? 360 : -360, seconds, Ease::Linear).Then({this, [&ball] { ball.Destroy(); }});
    }
};
COMPONENT(BallEject);
