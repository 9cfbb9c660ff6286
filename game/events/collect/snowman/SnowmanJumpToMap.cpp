#include "game/events/collect/snowman/SnowmanJumpToMap.h"

#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
#include "game/events/collect/snowman/SnowManWidget.h"

COMPONENT(SnowmanJumpToMap);

void SnowmanJumpToMap::OnShown() { GetObject().scale = {1, 1}; }
void SnowmanJumpToMap::OnHidden() { KillTweens(&GetObject()); }

void SnowmanJumpToMap::Jump(const Callback<>& landed) {
    Object* const snowman = &GetObject();
    const SnowManWidget* const marker = SnowManWidget::GetInstance();
    const Vec2 place = snowman->GetParent()->FromCanvas(marker ? marker->GetObject().ToCanvas() : Vec2());
    const float mapScale =
        marker ? marker->GetObject().GetCanvasTransform().xAxis.x : 1; // on a wide screen it is larger
    AudioManager::PlaySound("sound_ginger_jump");
    Sequence(snowman)
        .Append(JumpTo(snowman, place, 500, 1, 1))
        .Join(ScaleTo(snowman, 0.4f * mapScale, 1))
        .Then({this, [snowman, landed] {
                   snowman->SetActive(false);
                   landed();
               }});
}
