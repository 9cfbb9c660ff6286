#include "game/minigames/stories/ActorDefault.h"

COMPONENT(ActorDefault);
