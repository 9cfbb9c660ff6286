#include "game/minigames/timed/TimeLimitedTrailElement.h"

#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "game/minigames/timed/TimeLimitedLevelGamingWindow.h"

COMPONENT(TimeLimitedTrailElement);

static constexpr float speed = 800; // units a second

void TimeLimitedTrailElement::Launch(const ItemCollectInfo& info, Vec2 end) {
    const float seconds = (end - GetObject().position).Length() / speed;
    MoveTo(&GetObject(), end, seconds, Ease::OutQuad)
        .Then({this, [this, info, end] {
                   if (auto* const display = GetObject().GetAbove<TimeLimitedLevelGamingWindow>())
                       display->OnTrailArrived(info, end);
                   GetObject().Destroy();
               }});
}
