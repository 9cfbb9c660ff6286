#include "game/minigames/scene/SmallGameEffectManager.h"

#include "game/app/widgets/ShowEffect.h"
#include "game/minigames/physics/PhysicsSpace.h"

COMPONENT(SmallGameEffectManager);

void SmallGameEffectManager::Play(const Template* effect, const Object& at) {
    ShowEffect(effect, PhysicsSpace::Above(at).GetObject(), PhysicsSpace::GetPosition(at));
}
