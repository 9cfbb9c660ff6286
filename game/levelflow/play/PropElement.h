// One tool below the board: how many the player has, whether it is open yet, and whether it is in the player's hand.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/app/player/PrizeType.h"
#include "game/board/GameStatus.h"

class PropElement : public Component {
public:
    // What the three tools are, in their order on the screen.
    struct Tool {
        PrizeType prize;
        PropMode mode;
        int unlockLevel; // an index; the tool is taught there
        const char* tutorial;
        const char* event; // for the statistics
    };
    static const Tool tools[3];

    // The one tool that may be tapped, or none; autoMax leaves all free. Tutorials set it.
    static inline PrizeType mCurCanUseProp = PrizeType::autoMax;

    void Refresh(const Tool& tool);
    Object* GetButton() const { return mBG; }

private:
    PART(Object, mBG);
    PART(Image, mIcon);
    PART(Text, mTextNum);
    PART(Object, mNumBG_Yellow);
    PART(Object, mNumBG_Red);
    PART(Object, mSelectEffect);
    PART(Object, mIsLock);
    PART(Object, mLockBG);
    PART(Object, mActiveBG);
};
