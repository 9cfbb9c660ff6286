// Takes pictures of all levels, shows how far it is, and can stop that.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/app/windows/BaseWindow.h"

class EditorScreenshotWindow : public BaseWindow {
private:
    PART(Text, mTextProgress);
    PART(Object, mButtonStop);

    void OnStarted() override;
    void OnShown() override;
    void OnUpdate() override;
};
