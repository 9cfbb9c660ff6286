// Explains what deleting the account means, and lets the player type a code so that nobody does it by accident.
#pragma once

#include "engine/text/InputField.h"
#include "game/app/windows/Dialog.h"

class AccountDeletionWindow : public Dialog {
    PART(Label, mTextDesc);
    PART(InputField, mInputField_Value);
    PART(Object, mButtonConfirm);

    void OnShown() override;
    void OnStarted() override;
    void OnConfirm();
    void DeleteAccount();

    std::string mCode;
};
