// Takes pictures of one level or of all, and shows how far it is.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/app/windows/BaseWindow.h"

class EditorScreenshotWindow : public BaseWindow {
private:
    PART(Text, mTextProgress);
    PART(Object, mChoice);
    PART(Object, mButtonOne);
    PART(Object, mButtonAll);
    PART(Object, mButtonClose);
    PART(Object, mButtonStop);

    void OnStarted() override;
    void OnUpdate() override;
};
