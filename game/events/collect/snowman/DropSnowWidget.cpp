// Lets snow fall over a window: a few large flakes, which begin again at the top when they have left at the foot.
#include "engine/base/Random.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/scene/World.h"

namespace {

class DropSnowElement : public Component {
public:
    void FallTo(Object* foot) { mFoot = foot; }

private:
    PART(Object, mSnow);

    Ref<Object> mFoot;

    void OnUpdate() override {
        constexpr float rest = 300; // below the foot, until it is needed again
        Object& flake = GetObject();
        if (!mFoot || flake.position.y <= mFoot->position.y - rest) return;
        flake.position = flake.position + Vec2{-10, -100} * TickSeconds;
        mSnow->rotation += 90 * TickSeconds;
    }
};

class DropSnowWidget : public Component {
    PART(Object, mTop);
    PART(Object, mBottom);
    PARTS(DropSnowElement, mSnowElementList);

    void OnCreated() override {
        for (DropSnowElement* flake : mSnowElementList) flake->FallTo(mBottom);
    }
    void OnShown() override { Begin(); }

    Routine Begin() {
        while (true) {
            BeginOne();
            co_await Seconds(2);
        }
    }

    void BeginOne() {
        for (DropSnowElement* element : mSnowElementList) {
            Object& flake = element->GetObject();
            if (flake.position.y >= mBottom->position.y) continue;
            const float size = LookRandom().Range(0.3f, 0.6f);
            flake.position = mTop->position + Vec2{LookRandom().Range(-360.0f, 360.0f), 0};
            flake.scale = {size, size};
            return;
        }
    }
};

COMPONENT(DropSnowElement);
COMPONENT(DropSnowWidget);

} // namespace
