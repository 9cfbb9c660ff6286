// Leads the camera of a mini-game to its first view, and then lets the player begin.
#include "engine/picture/Camera.h"
#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"
#include "game/minigames/scene/SmallGameRunningManager.h"

class CameraFollow : public Component {
    OPTIONAL_PART(Object, mTarget); // in the world that the camera shows
    VALUE(float, mMoveDuration, 1); // seconds

    void OnStarted() override { CallLater(1, {this, &CameraFollow::Move}); }

    void Move() {
        Camera* const camera = GetObject().Get<Camera>();
        if (!camera || !mTarget) return SmallGameRunningManager::EndCameraIntro();
        const Vec2 from = camera->GetPoint(), to = GetObject().FromCanvas(mTarget->ToCanvas());
        NumberTo(
            this, 0, 1, mMoveDuration, [=](float part) { camera->LookAt(Lerp(from, to, part)); }, Ease::Linear)
            .Then({this, &SmallGameRunningManager::EndCameraIntro});
    }
};
COMPONENT(CameraFollow);
