#include "game/minigames/scene/SmallGameEffectManager.h"

COMPONENT(SmallGameEffectManager);
