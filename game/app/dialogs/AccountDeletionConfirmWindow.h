// Asks once more before an account is deleted.
#pragma once

#include "game/app/windows/Dialog.h"

class AccountDeletionConfirmWindow : public Dialog {
public:
    void SetOnConfirm(Callback<> confirm) { mOnConfirm = std::move(confirm); }

private:
    PART(Object, mButtonConfirm);

    void OnStarted() override;

    Callback<> mOnConfirm;
};
