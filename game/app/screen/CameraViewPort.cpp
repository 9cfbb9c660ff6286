// <with:CameraViewPort/> keeps a camera to the middle of a screen that is taller than 16 to 9.
#include "engine/picture/Camera.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

class CameraViewPort : public Component {
    void OnShown() override { Refresh(); }
    void OnUpdate() override { Refresh(); }

    void Refresh() {
        constexpr float widest = 16 / 9.f;
        const Vec2 screen = GetWorld().GetRoot().GetSize();
        Camera* const camera = GetObject().Get<Camera>();
        if (!camera || screen == mScreen || screen.x <= 0) return;
        mScreen = screen;
        const float aspect = screen.y / screen.x;
        const float height = aspect > widest ? widest / aspect : 1;
        camera->SetViewport({{0, (1 - height) / 2}, {1, (1 + height) / 2}});
    }

    Vec2 mScreen;
};
COMPONENT(CameraViewPort);
