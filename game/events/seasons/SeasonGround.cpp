// The ground of a season behind a whole window. It covers any screen, and its figures stay above the window's panel.
#include "engine/Image.h"
#include "engine/Object.h"
#include "engine/Template.h"

#include <algorithm>

namespace {

class SeasonGround : public Image {
    void OnLateUpdate() override {  // a window on a desktop may change its shape
        constexpr float rim = 1.1f; // the window bounces when it pops in
        const Vec2 size = GetObject().GetParent()->GetSize();
        const float cover = std::max(size.x / 720, size.y / 1280) * rim;
        GetObject().scale = {cover, cover};
    }
};

const ComponentType<SeasonGround> type("SeasonGround");

} // namespace
