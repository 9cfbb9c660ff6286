// Knows how a story goes. Whatever spoils it says so here.
#pragma once

#include "engine/scene/Component.h"

class StoryBase : public Component {
public:
    bool mIsFail = false;
};
