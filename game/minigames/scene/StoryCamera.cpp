// <Camera><with:StoryCamera/></Camera> shows a story as large as the board: a unit is 100 of the canvas, whatever the
// screen. Where the largest story wouldn't fit, all are a little smaller, so that nobody loses his ears or his tail.
#include "engine/picture/Camera.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <algorithm>

static constexpr Vec2 largest{740, 1450};

class StoryCamera : public Component {
    void OnShown() override { Fit(); }
    void OnUpdate() override { Fit(); } // the screen may change its shape

    void Fit() {
        Camera* const camera = GetObject().Get<Camera>();
        const Vec2 screen = GetWorld().GetRoot().GetSize();
        const float size = screen.y / 200 * std::max({1.f, largest.x / screen.x, largest.y / screen.y});
        if (camera && camera->GetSize() != size) camera->SetSize(size);
    }
};
COMPONENT(StoryCamera);
