// Lets the player change sound, music, language and account, rate the game, and write to us.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/sound/SoundSettings.h"
#include "game/app/widgets/ToggleSwitch.h"
#include "game/app/windows/Dialog.h"

class SettingWindow : public Dialog {
    PART(ToggleSwitch, mButtonSound);
    PART(ToggleSwitch, mButtonMusic);
    PART(Object, mButtonContactUs);
    PART(Object, mButtonLanguage);
    PART(Object, mButtonPrivacy);
    PART(Object, mButtonRate);
    PART(Object, mButtonAccountDeletion); // for players who have one
    PART(Object, mButtonDebug);

    void OnStarted() override;
    void OnShown() override;
    Callback<bool> Switch(bool SoundSettings::*mute);
    Routine FollowAccount();
    void OpenLanguageWindow();
    void OnDebugButton();

    int mDebugTaps = 0;
};
