// A pump that lets one balloon go with every hit.
#pragma once

#include "game/board/elements/ItemElement.h"

class BalloonLauncherElement : public ItemElement {
public:
    void Fire() override;

private:
    void Release();
};
