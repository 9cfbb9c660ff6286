// The pause menu of a level that is tried out from the editor.
#pragma once

#include "engine/scene/Part.h"
#include "game/app/windows/BaseWindow.h"

class EditorPauseWindow : public BaseWindow {
private:
    PART(Object, mButtonClose);
    PART(Object, mButtonToMain);
    PART(Object, mButtonToEditor);
    PART(Object, mButtonScreenShot);
    PART(Object, mButtonRePlay);

    void OnStarted() override;
};
