// The ground of a season behind a whole window. It covers any screen, and its figures stay above the window's panel. If
// there is a "page" beside it that pops in and out, the ground fades in and out with that.
#include "engine/picture/Image.h"
#include "engine/scene/Object.h"
#include "engine/scene/Part.h"
#include "engine/scene/Template.h"
#include "game/app/player/SummerDayActivityManager.h"

#include <algorithm>

namespace {

class SeasonGround : public Image {
    void OnShown() override {
        Image::OnShown();
        picture = SummerDayActivityManager::ForPlayer(picture);
        color.a = 0;
    }

    void OnLateUpdate() override { // a window on a desktop may change its shape
        const Object& window = *GetObject().GetParent();
        const Vec2 size = window.GetSize();
        constexpr float rim = 1.1f; // it may stand a little higher or lower, and what it stands in may bounce
        const float cover = std::max(size.x / 720, size.y / 1280) * rim;
        GetObject().scale = {cover, cover};
        constexpr float step = 1.0f / 12;
        const Object* const page = window.Find("page");
        color.a = std::clamp(color.a + (!page || page->IsActive() ? step : -step), 0.0f, 1.0f);
    }
};

COMPONENT(SeasonGround);

} // namespace
