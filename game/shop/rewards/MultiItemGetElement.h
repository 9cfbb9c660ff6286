// One reward in its popup.
#pragma once

#include "engine/Image.h"
#include "engine/Part.h"
#include "engine/Routine.h"
#include "engine/Text.h"
#include "game/app/RewardItem.h"

class MultiItemGetElement : public Component {
public:
    void SetData(const RewardItem& reward, float delay);

private:
    PART(Image, mIcon);
    PART(Text, mTextNum);
    PART(Object, mSparkle);

    Routine RevealAfter(float delay);

    RewardItem mReward;
};
