// Knows whether a story has failed. Whatever spoils it sets mIsFail.
#pragma once

#include "engine/scene/Component.h"

class StoryBase : public Component {
public:
    bool mIsFail = false;
};
