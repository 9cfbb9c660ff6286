// A bubble that tells what a box of an event holds, until the next tap anywhere but on that box.
//
//     <PrizeDetail as="mDetail"/>        mDetail->ShowDetail(manager.GetStagePrize(2), *mBox);
#pragma once

#include "game/shop/packs/PrizeList.h"

class PrizeDetail : public Component {
public:
    void ShowDetail(const Prize& prize, const Object& box); // above it, or below where the screen ends

private:
    PART(Object, mBlock);
    PART(Object, mDetailObj); // stands on the tip of the bubble's tail
    PART(Object, mBubble);
    PART(Object, mTail);
    PART(PrizeList, mPrizes);
    VALUE(bool, mClosesAnywhere, false); // by a tap on that box, too

    void OnCreated() override;
    void OnHidden() override { HideDetail(); }
    void OnTapped();
    void HideDetail();

    const Object* mBox = nullptr; // whose contents are shown
};
