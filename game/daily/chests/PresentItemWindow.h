// Shows what was in a present. The player has it already: see WinPrize.
#pragma once

#include "game/daily/chests/ChestWindow.h"

class PresentItemWindow : public ChestWindow {
public:
    void Setup(PrizeCards cards, Callback<> closed);

private:
    PrizeCards Open() override { return mPresent; }
    void Claim() override {}

    PrizeCards mPresent;
};
