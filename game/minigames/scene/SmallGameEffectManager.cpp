// Effects belong to the story, so they end with it.
#include "game/minigames/scene/SmallGameEffectManager.h"

#include "engine/World.h"
#include "game/minigames/physics/PhysicsSpace.h"

static const ComponentType<SmallGameEffectManager> type("SmallGameEffectManager");

void SmallGameEffectManager::Play(const Template* effect, const Object& at) {
    Object* const shown = effect ? effect->Make(PhysicsSpace::Above(at).GetObject()) : nullptr;
    if (!shown) return;
    shown->position = PhysicsSpace::GetPosition(at);
    shown->SetActive(true);
    shown->GetWorld().CallLater(2, shown->GetLife(), [shown] { shown->Destroy(); });
}
