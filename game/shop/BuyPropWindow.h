// Sells three of a booster or tool for coins.
#pragma once

#include "engine/picture/Image.h"
#include "game/app/player/PrizeType.h"
#include "game/app/windows/Dialog.h"

class BuyPropWindow : public Dialog {
public:
    // The outcome is told once: what was bought, or none when the player closes the window.
    void SetProp(PrizeType prop, Callback<PrizeType> outcome);

private:
    PART(Label, mTextDesc);
    PART(Image, mPicture);
    PART(Text, mTextPrice);
    PART(Object, mButtonBuy);

    void OnCreated() override;
    void OnShown() override;
    void OnBuyClicked();

    const struct PropOfferInfo* mOffer = nullptr;
    Callback<PrizeType> mOutcome;
};
