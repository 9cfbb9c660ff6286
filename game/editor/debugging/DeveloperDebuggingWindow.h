// Lets testers put progress and events where they want them, on any device. Eight taps in the settings open it.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/InputField.h"
#include "game/app/windows/BaseWindow.h"

class DeveloperDebuggingWindow : public BaseWindow {
private:
    PART(Object, mUI);
    PART(Object, mBG);
    PART(InputField, mInputField_LevelStar);
    PART(InputField, mInputField_Pos);
    PART(InputField, mInputField_SnowMan);
    PART(InputField, mInputField_PiggyBank);
    PART(InputField, mInputField_GameConfig);
    PART(InputField, mInputField_FatherCopy);
    PART(InputField, mInputField_Summer);
    PART(Object, mButtonDeleteData);
    PART(Object, mButtonDifficulty);
    PART(Object, mButtonFPS);
    PART(Object, mButtonSummerStatus);
    PART(Object, mButtonGetPiece);
    PART(Object, mButtonStrategies);
    PART(Object, mButtonTreeGrowUp);
    PART(Object, mButtonClose);
    PART(Text, mTextDifficulty);
    PART(Text, mTextSummerStatus);
    PART(Text, mTextTodayPlayTime);
    PART(Object, mSignFPS);
    PART(Object, mStrategiesWidget);

    void OnCreated() override;
    void OnShown() override;
    void ListenToFields();
    void ListenToButtons();
    void ToggleFps();
    void Refresh();
};
