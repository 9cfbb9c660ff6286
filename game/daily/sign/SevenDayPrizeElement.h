// One day of the sign-in: claimed, today's, or still to come.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/widgets/Label.h"

class SevenDayPrizeElement : public Component {
public:
    void Show(int today, bool isClaimed);

private:
    VALUE(int, mDay, 0);
    PART(Image, mCard);
    PART(Label, mTextDay);
    PARTS(Text, mTextNum); // for each thing in the prize
    PART(Object, mTick);
    PART(Object, mEffect_Open);

    Routine OpenToday();
};
