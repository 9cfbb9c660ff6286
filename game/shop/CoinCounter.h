// Shows how many coins the player has, wherever he may spend some; a tap leads to the shop.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"
#include "engine/text/Text.h"

class CoinCounter : public Component {
public:
    void CountFrom(int coins); // down from these to what is left, as after a payment

private:
    PART(Text, mTextGold);
    VALUE(std::string, mTag, ""); // tells the store where the player came from

    void OnCreated() override;
    void OnUpdate() override;

    Tween mCounting;
};
