// Explains how the piggy bank fills.
#include "engine/text/Text.h"
#include "game/app/windows/Dialog.h"
#include "game/shop/piggy/PiggyBankManager.h"

class PiggyBankDetailWindow : public Dialog {
    PART(Text, mTextCoins); // for each star

    void OnCreated() override {
        Dialog::OnCreated();
        mTextCoins->text = std::to_string(PiggyBankManager::CoinsPerStar);
    }
};
COMPONENT(PiggyBankDetailWindow);
