// A line in the victory window that tells how near a feature's next prize is.
#pragma once

#include "engine/scene/Component.h"

class WinStrip : public Component {
public:
    virtual void PlayWon() = 0; // called when this level has brought it
};
