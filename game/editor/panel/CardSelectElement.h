// A card of the palette.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/editor/model/CardInfo.h"

class CardSelectWindow;

class CardSelectElement : public Component {
public:
    void Init(CardSelectWindow& palette, const CardInfo& card);
    void RefreshSelectStatus(int id);

private:
    PART(Object, mBG);
    PART(Object, mCard);
    PART(Text, mText);
    PART(Object, mTick);

    int mId = -1;
};
