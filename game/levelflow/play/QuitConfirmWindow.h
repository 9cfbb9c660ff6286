// Asks before a level is given up, and says what that costs.
#pragma once

#include "game/app/windows/Dialog.h"
#include "game/levelflow/play/LossesWidget.h"

class QuitConfirmWindow : public Dialog {
public:
    static void OpenBeforeReplay(); // whoever quits is asked to try the level again

    void SetQuitAction(Callback<> action) { mQuitAction = std::move(action); } // what quitting leads to

private:
    PART(LossesWidget, mLosses);
    PART(Object, mButtonContinue);
    PART(Object, mButtonQuit);

    void OnStarted() override;
    void OnShown() override;
    void OnQuitButton();

    Callback<> mQuitAction;
};
