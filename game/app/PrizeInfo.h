// A prize in the stage table of an event.
#pragma once

#include "game/app/PrizeType.h"

struct PrizeInfo {
    ::PrizeType PrizeType = ::PrizeType::none;
    int Count = 0;
};
