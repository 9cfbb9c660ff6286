// Shows one reward in a popup.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/text/Text.h"
#include "game/app/player/IconNames.h"
#include "game/app/player/RewardItem.h"

class MultiItemGetElement : public Component {
public:
    void SetData(const RewardItem& reward, float delay);

private:
    PART(Image, mIcon);
    PART(Text, mTextNum);
    PART(Object, mSparkle);
    VALUE(std::string, mCoins, IconNames::Coin); // the picture of coins here
    VALUE(std::string, mSound, "");              // with which it appears
    VALUE(std::string, mTimes, "*");             // before its number

    Routine RevealAfter(float delay);

    RewardItem mReward;
};
