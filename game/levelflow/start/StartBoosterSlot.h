// A booster that the player may take into the level. Tapping it chooses it, or sells some when there are none.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "game/app/player/PrizeType.h"
#include "game/app/widgets/Label.h"

class StartBoosterSlot : public Component {
public:
    void Reset(PrizeType booster); // not chosen
    void Refresh();                // the player may have got or used some

    PrizeType GetBooster() const { return mBooster; }
    bool IsSelected() const { return mIsSelected; }

private:
    PART(Image, mBG);
    PART(Image, mIcon);
    PART(Object, mLock);
    PART(Label, mTextUnlock);
    PART(Object, mNumBG_Yellow);
    PART(Object, mNumBG_Red);
    PART(Text, mTextNum);
    PART(Object, mTick);

    void OnStarted() override;
    void OnTapped();
    void Toggle();

    PrizeType mBooster = PrizeType::none;
    bool mIsSelected = false;
};
