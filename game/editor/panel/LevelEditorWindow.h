// The editor's control panel: the numbers of a level, its goals and drops, and the way to everything else.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/InputField.h"
#include "game/app/windows/BaseWindow.h"
#include "game/editor/panel/EditorSlider.h"
#include "game/editor/panel/LevelEditorDropElement.h"
#include "game/editor/panel/LevelEditorTargetElement.h"

class LevelEditorWindow : public BaseWindow {
public:
    static LevelEditorWindow* GetInstance() { return sInstance; }

    void Refresh(); // everything, from the edited level
    void SetTargetKind(int slot, const EditorTargetInfo& chosen);
    void SetTargetCount(int slot, int count);

private:
    PART(Object, mTopGroup);
    PART(InputField, mInputField_ID);
    PART(InputField, mInputField_Moves);
    PART(InputField, mInputField_MaxScore);
    PART(InputField, mInputField_TimeBomb);
    PART(InputField, mInputField_DropGroup);
    PART(InputField, mInputField_ScrollGroup);
    PARTS(LevelEditorTargetElement, mTargetElementList);
    PARTS(LevelEditorDropElement, mDropElementList);
    PART(Object, mButtonLoad);
    PART(Object, mButtonSave);
    PART(Object, mButtonPlay);
    PART(Object, mButtonExit);
    PART(Object, mButtonLast);
    PART(Object, mButtonNext);
    PART(Object, mButtonGuide);
    PART(Object, mButtonDifficultyRevise);
    PART(Object, mButtonHard);
    PART(Object, mButtonDropWeight);
    PART(Object, mButtonCheckTarget);
    PART(Object, mButtonShowXY);
    PART(Object, mButtonScreenShot);
    PART(Object, mButton_Lv_Convert);
    PART(Object, mButtonMap);
    PART(EditorSlider, mSliderCameraPos);
    PART(EditorSlider, mSliderCameraSize);

    void OnCreated() override { sInstance = this; }
    void OnStarted() override;

    void ListenToFields();
    void ListenToButtons();
    void ListenToSpace();
    void OpenTyped(const std::string& text);
    void Play();
    void RefreshLists();
    void RefreshHardness();

    static inline Ref<LevelEditorWindow> sInstance;
};
