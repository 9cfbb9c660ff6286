// A wolf who follows his road. Whatever stops him stops him for good.
#include "engine/base/Log.h"
#include "game/minigames/stories/Walker.h"

class ActorWolf : public RoadWalker {
    void OnUpdate() override {
        if (!mEnded) WalkOnRoad("idle");
    }
    void OnRoadEnd() override { mEnded = true; }

    void OnTouched(Collider& other, bool isTrigger) override {
        const bool isDanger = other.GetLayer() == PhysicsLayer::SmallGameFail;
        if (!isDanger && (isTrigger || other.GetLayer() != PhysicsLayer::SmallGameDog)) return;
        LogInfo("{}", isDanger ? "狼，失败" : "狼，结束");
        mEnded = true;
        Play("idle");
    }

    bool mEnded = false;
};
COMPONENT(ActorWolf);
