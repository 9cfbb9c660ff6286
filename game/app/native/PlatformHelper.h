// Says which platform this build is for.
#pragma once

#include "game/app/native/PlatformType.h"

class PlatformHelper {
public:
    static PlatformType GetPlatform() { return PlatformType::android; }
};
