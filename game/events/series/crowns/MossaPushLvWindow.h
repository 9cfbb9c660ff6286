// The fox explains the winning streak on a page of his own, which fades in and out.
#pragma once

#include "engine/picture/Group.h"
#include "engine/scene/Part.h"
#include "game/app/windows/BaseWindow.h"

class MossaPushLvWindow : public BaseWindow {
    PART(Group, mCanvasGroup);
    PART(Object, mButtonContinue);

    void OnStarted() override;
    void OnShown() override;
    void OnContinueClick();
};
