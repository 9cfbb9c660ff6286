// Hands touches to the sticks of a story when they derive from StickBase.
#include "engine/scene/World.h"
#include "game/app/windows/PanelHelper.h"
#include "game/minigames/sticks/StickBase.h"
#include "game/minigames/sticks/StickRoot.h"
#include "game/minigames/sticks/StickTouch.h"

class StickEventManager : public StickTouch {
    void OnPress(Collider* collider, Vec2 point) override {
        const StickRoot* const root = collider ? collider->GetObject().Get<StickRoot>() : nullptr;
        mPickedRoot = root ? root->GetStick() : nullptr;
        mPressWorldPos = mLastDragWorldPos = point;
        if (mPickedRoot) mPickedRoot->mAc_MouseDown();
    }

    void OnDrag(Vec2 point) override {
        const Vec2 last = std::exchange(mLastDragWorldPos, point);
        if (mPickedRoot) mPickedRoot->mAc_Drag(point - last);
    }

    void OnRelease(Vec2 swipe) override {
        const Ref<StickBase> picked = std::exchange(mPickedRoot, nullptr);
        if (picked && !IsBelowWindow()) picked->mAc_MouseUp(swipe, mPressWorldPos);
    }

    // When the finger lets go over a button or a window, the stick stays as it is.
    bool IsBelowWindow() const {
        const PanelHelper* const windows = PanelHelper::GetInstance();
        if (!windows) return false;
        const Vec2 finger = GetWorld().GetInput().GetPosition();
        bool isBelow = false;
        windows->GetObject().ForEach([&](const Object& object) {
            isBelow |= object.catchesTaps && object.IsShown() && object.GetRect().Contains(object.FromCanvas(finger));
        });
        return isBelow;
    }

    Ref<StickBase> mPickedRoot;
    Vec2 mPressWorldPos, mLastDragWorldPos;
};
COMPONENT(StickEventManager);
