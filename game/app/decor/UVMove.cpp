// Lets a repeating picture flow through its rectangle: <with:UVMove horizontalSpeed="0.01" verticalSpeed="0"/>
#include "engine/picture/Image.h"
#include "engine/scene/Part.h"

#include <cmath>

class UVMove : public Component {
    VALUE(float, horizontalSpeed, 0.01f); // pictures a tick
    VALUE(float, verticalSpeed, 0.01f);

    void OnUpdate() override {
        Image* const image = GetObject().Get<Image>();
        if (!image) return;
        image->repeats = true;
        image->offset.x = std::fmod(image->offset.x - horizontalSpeed, 1.f);
        image->offset.y = std::fmod(image->offset.y - verticalSpeed, 1.f);
    }
};
COMPONENT(UVMove);
