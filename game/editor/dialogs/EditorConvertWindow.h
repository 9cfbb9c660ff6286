// Converts levels and guides for other games.
#pragma once

#include "engine/scene/Part.h"
#include "game/app/windows/BaseWindow.h"

class EditorConvertWindow : public BaseWindow {
private:
    PART(Object, mButtonVkr);
    PART(Object, mButtonWq);
    PART(Object, mButtonWanderlore);
    PART(Object, mButtonZpx);
    PART(Object, mButtonClose);

    void OnStarted() override;
};
