// Lists everything that can be a goal of a level, to choose one.
#pragma once

#include "engine/scene/Part.h"
#include "game/app/windows/BaseWindow.h"
#include "game/editor/model/EditorLevelInfo.h"

class EditorTargetWindow : public BaseWindow {
public:
    void SetSlot(int slot) { mSlot = slot; } // which of the level's goals is chosen

private:
    PART(Object, mButtonClose);
    PART(Object, mContent);
    VALUE(const Template*, mRowTemplate);

    void OnStarted() override;
    void Choose(const EditorTargetInfo& target);

    int mSlot = 0;
};
