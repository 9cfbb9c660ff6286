// What the popups for rewards have in common: a tap anywhere closes them, and the coins fly on to their counter.
#pragma once

#include "engine/picture/Group.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/windows/BaseWindow.h"

class RewardPopup : public BaseWindow {
protected:
    PART(Group, mGround); // comes out of nothing
    PART(Object, mBG);
    PART(Object, mTapToContinue);
    PART(Object, mCoinStartPos);

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

    void Begin(float labelDelay);             // the popup shows something new
    void Finish(bool coinsFly, int coins);    // first lets coins fly, then tells whoever waits
    static bool IsCounterShown();             // whether there is one to which coins can fly
    bool IsBusy() const { return mTakesTap; } // the player hasn't tapped yet; a purchase may arrive at any time

private:
    virtual void OnTapped() = 0;

    Routine ShowTapLabelAfter(float seconds);

    bool mTakesTap = false;
};
