// <Camera><with:StoryCamera/></Camera> shows a story as large as the board: a unit is 100 of the canvas, whatever the
// screen.
#include "engine/Camera.h"
#include "engine/Template.h"
#include "engine/World.h"

class StoryCamera : public Component {
    void OnShown() override { Fit(); }
    void OnUpdate() override { Fit(); } // the screen may change its shape

    void Fit() {
        Camera* const camera = GetObject().Get<Camera>();
        const float size = GetWorld().GetRoot().GetSize().y / 200;
        if (camera && size > 0 && camera->GetSize() != size) camera->SetSize(size);
    }
};
COMPONENT(StoryCamera);
