// Shows the thief on the map. He runs from level to level, and waits at the last one.
#include "engine/picture/Animator.h"
#include "engine/scene/Part.h"
#include "engine/scene/World.h"
#include "game/app/Named.h"

#include <vector>

namespace {

class ThiefWidget : public Component {
public:
    static ThiefWidget* GetInstance() { return sInstance; }

    void RunAlong(const std::vector<Vec2>& points, const Callback<>& arrived) {
        mPoints = points;
        mNext = 0;
        mArrived = arrived;
        FaceNextPoint();
        CallLater(0.5f, {this, [this] {
                             mIsRunning = true;
                             mThiefObj->Clear();
                             mThiefObj->Play("run");
                         }});
    }

private:
    PART(Object, mGroup); // mirrored to look ahead
    PART(Animator, mThiefObj);

    void OnCreated() override { sInstance = this; }

    void OnUpdate() override {
        if (!mIsRunning) return;
        Object& thief = GetObject();
        const Vec2 way = mPoints[mNext] - thief.GetAnchoredPosition();
        const float step = speed * TickSeconds, length = way.Length();
        if (length > step) return thief.SetAnchoredPosition(thief.GetAnchoredPosition() + way * (step / length));
        thief.SetAnchoredPosition(mPoints[mNext]);
        if (++mNext < mPoints.size()) return FaceNextPoint();
        mIsRunning = false;
        mThiefObj->Clear();
        mThiefObj->Play("idle");
        std::exchange(mArrived, {})();
    }

    void FaceNextPoint() {
        const bool isLeft = mPoints[mNext].x < GetObject().GetAnchoredPosition().x;
        mGroup->scale = {isLeft ? 1.0f : -1.0f, 1};
    }

    static inline Ref<ThiefWidget> sInstance;
    static constexpr float speed = 200; // units a second

    std::vector<Vec2> mPoints;
    std::size_t mNext = 0;
    bool mIsRunning = false;
    Callback<> mArrived;
};

COMPONENT(ThiefWidget);
ENTER(ThiefWidget, RunAlong);

} // namespace
