#include "game/app/widgets/ShowEffect.h"

#include "engine/scene/Template.h"
#include "engine/scene/World.h"

void ShowEffect(const Template* effect, Object& parent, Vec2 position) {
    Object* const shown = effect ? effect->Make(parent) : nullptr;
    if (!shown) return;
    shown->position = position;
    shown->SetActive(true);
    shown->GetWorld().CallLater(2, shown->GetLife(), [shown] { shown->Destroy(); });
}
