// Tells how a purchase in the store has ended.
#pragma once

#include "game/app/native/PurchaseResult.h"
#include "game/app/windows/Dialog.h"

class PurchaseResultWindow : public Dialog {
public:
    void ShowResult(PurchaseResult result);
    void ShowResultWithMessage(PurchaseResult result, const std::string& message); // in the store's own words
    void ShowMonthSignSuccess();

private:
    PART(Label, mTextDesc);

    std::string mMessage;
};
