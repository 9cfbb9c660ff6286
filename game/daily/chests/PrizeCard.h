// A card that flies out of a chest face down, and turns over.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "game/app/player/Prize.h"
#include "game/app/widgets/Label.h"

class PrizeCard : public Component {
public:
    void SetData(const Prize& prize);
    void FlyOut(Vec2 from, Vec2 to);
    void Vanish(float delay);

private:
    VALUE(bool, mSparkles, true); // it sparkles and is heard when it lands
    PART(Object, mFront);
    PART(Object, mBack);
    PART(Object, mSparks);
    PART(Label, mTextName); // shown once it has landed, or it would lie over that of the card in the middle
    PART(Image, mIcon);
    PART(Text, mTextNum);

    void TurnOver();
    void Land();
};
