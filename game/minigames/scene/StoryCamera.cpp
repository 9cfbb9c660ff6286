// <Camera><with:StoryCamera/></Camera> shows a story as large as the board: a unit is 100 of the canvas, whatever the
// screen. On a short screen it shows the story a little smaller, so that nobody's head is cut off.
#include "engine/picture/Camera.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <algorithm>

class StoryCamera : public Component {
    void OnShown() override { Fit(); }
    void OnUpdate() override { Fit(); } // the screen may change its shape

    void Fit() {
        Camera* const camera = GetObject().Get<Camera>();
        const float size = std::max(GetWorld().GetRoot().GetSize().y / 200, 7.0f);
        if (camera && camera->GetSize() != size) camera->SetSize(size);
    }
};
COMPONENT(StoryCamera);
