// Asks a player who has just done very well how he likes the game. The happy ones are led to the store, the others to
// us.
#pragma once

#include "game/app/windows/Dialog.h"

class RatingWindow : public Dialog {
    PART(Object, mText_2); // says what to do, until a star is chosen
    PART(Object, mButtonRate);
    PARTS(Object, mStarBgList);
    PARTS(Object, mStarList);

    void OnStarted() override;
    void OnShown() override;
    void Choose(int stars);
    void OnRateClick();

    int mStars = 0;
};
