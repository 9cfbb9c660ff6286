// Shows the jackpot wheel, which turns for a ticket or a video. When the map opens it by itself, it doesn't turn.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/windows/Dialog.h"
#include "game/daily/wheels/Wheel.h"

class LuckDrawWindow : public Dialog {
public:
    static LuckDrawWindow* GetInstance() { return sInstance; }

    // Opens this window, or before the event the one that tells of it.
    static void Open(const Callback<>& closed = {});

    void ShowContinueOnly();
    static void OnAdRewarded(); // also when the window is gone

private:
    PART(Wheel, mWheel);
    PART(Object, mButtonContinue);
    PART(Object, mButtonTurn);
    PART(Object, mButtonAds);
    PARTS(Object, mBlackList); // over both, while no spin is allowed
    PART(Label, mTextTicketNum);

    void OnCreated() override;
    void OnShown() override;
    void ShowTickets();
    void ShowSpinButtons(bool isVideoOffered);
    void OnSpinClicked();
    static void TellHowToGetOne();
    void OnVideoClicked();
    void StartSpin();
    void AllowSpins(bool areAllowed);
    void OnSpinFinished();

    static inline Ref<LuckDrawWindow> sInstance;

    int mSlot = 0;
};
