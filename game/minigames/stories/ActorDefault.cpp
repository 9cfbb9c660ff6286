// Known to templates.
#include "game/minigames/stories/ActorDefault.h"

static const ComponentType<ActorDefault> type("ActorDefault");
