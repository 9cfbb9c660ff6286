// Levels and guides for other games.
#pragma once

#include "engine/Part.h"
#include "game/app/BaseWindow.h"

class EditorConvertWindow : public BaseWindow {
private:
    PART(Object, mButtonVkr);
    PART(Object, mButtonWq);
    PART(Object, mButtonWanderlore);
    PART(Object, mButtonZpx);
    PART(Object, mButtonClose);

    void OnStarted() override;
};
