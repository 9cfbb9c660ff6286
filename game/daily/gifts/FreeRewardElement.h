// Shows one of the day's free gifts: taken, next, or still to come.
#pragma once

#include "engine/scene/Part.h"
#include "game/app/widgets/Label.h"
#include "game/shop/packs/PrizeList.h"

class FreeRewardElement : public Component {
public:
    void UpdateState(int claimed, int lockSeconds); // below 0 seconds the next one can be taken

private:
    VALUE(int, mIndex, 0);
    PART(PrizeList, mPrizes);
    PART(Object, mButtonGet);
    PART(Object, mLock);
    PART(Text, mTextCountDown);
    PART(Object, mHasGet);

    void OnCreated() override;
};
