// It goes by itself.
#include "game/app/ShowEffect.h"

#include "engine/Template.h"
#include "engine/World.h"

void ShowEffect(const Template* effect, Object& parent, Vec2 position) {
    Object* const shown = effect ? effect->Make(parent) : nullptr;
    if (!shown) return;
    shown->position = position;
    shown->SetActive(true);
    shown->GetWorld().CallLater(2, shown->GetLife(), [shown] { shown->Destroy(); });
}
