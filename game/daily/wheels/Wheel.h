// A wheel in a window. The window draws the slot and pays what it brings; this turns it there, with a tick for each
// slot that passes the pointer.
//
//     <PrizeWheel as="mWheel" offset="1.5" turn="22.5"/>
//     mWheel->SetSlots(rewards, "×");
//     mWheel->Spin(slot, {this, &TurnTableWindow::OnSpinFinished});
//
// It always ends: when the window is hidden meanwhile, it stands on its slot at once, and tells of it.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/app/player/RewardItem.h"
#include "game/daily/wheels/SpinMotion.h"

class Wheel : public Component {
public:
    void SetSlots(const std::vector<RewardItem>& rewards, const char* times); // the sign before a number of things
    void Spin(int slot, Callback<> finished);
    bool IsTurning() const { return mMotion.IsTurning(); }
    bool IsFree() const { return GetObject().IsShown() && !IsTurning(); } // it is seen, and can set off

private:
    PART(Object, mTable);
    PART(Object, mPointer);
    PARTS(Image, mIconList);
    PARTS(Text, mTextNumList);
    VALUE(float, mOffset, 1); // slots between the pointer and slot 0

    void OnCreated() override { mMotion = SpinMotion(mOffset); }
    void OnUpdate() override;
    void OnHidden() override { Stop(); }
    void Show();
    void Stop();

    SpinMotion mMotion;
    Callback<> mFinished;
    int mSlotAtPointer = 0;
};

void BounceIn(Object* button); // for one that can be tapped again
