// Shows the seven days of the sign-in. Today's prize can be doubled for a video.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/windows/Dialog.h"
#include "game/daily/sign/SevenDayPrizeElement.h"
#include "game/shop/rewards/VideoOffer.h"

class SevenDayPrizeWindow : public Dialog {
public:
    static void OnAdRewarded(); // also when the window is gone

private:
    PARTS(SevenDayPrizeElement, mElementList);
    PART(Object, mButtonClaim);
    PART(VideoOffer, mDoubleWidget);

    void OnCreated() override;
    void OnShown() override;
    Routine EnableClaimAfterDelay();
    void Claim();
    bool OfferDouble();
    void OnNoThanks();

    static inline Ref<SevenDayPrizeWindow> sInstance;

    int mToday = -1;
};
