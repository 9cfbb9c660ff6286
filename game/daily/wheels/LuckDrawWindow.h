// The jackpot wheel, to be turned for a ticket or a video. When the map opens it by itself, it can only be looked at.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/windows/Dialog.h"
#include "game/daily/wheels/Wheel.h"

class LuckDrawWindow : public Dialog {
public:
    static LuckDrawWindow* GetInstance() { return sInstance; }

    // Or, before the event, the window that tells of it.
    static void Open(const Callback<>& closed = {});

    void ShowContinueOnly();
    static void OnAdRewarded(); // also when it is gone

private:
    PART(Wheel, mWheel);
    PART(Object, mTipWidget);
    PART(Object, mButtonContinue);
    PART(Image, mButtonTurn);
    PART(Object, mButtonAds);
    PARTS(Object, mBlackList); // over both
    PART(Label, mTextTicketNum);
    PART(Object, mWayToTicket); // for whoever has none
    PART(Label, mTextWay);
    PART(Text, mTextProgress);

    void OnCreated() override;
    void OnShown() override;
    void ShowTickets();
    void ShowSpinButtons(bool isVideoOffered);
    void OnSpinClicked();
    void OnVideoClicked();
    void StartSpin();
    void AllowSpins(bool areAllowed);
    void OnSpinFinished();

    static inline Ref<LuckDrawWindow> sInstance;

    int mSlot = 0;
};
