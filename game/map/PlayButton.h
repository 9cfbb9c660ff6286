// Leads from the map into the first level that isn't won yet.
#pragma once

#include "engine/Component.h"

class PlayButton : public Component {
    void OnStarted() override;
    static void Play();
};
