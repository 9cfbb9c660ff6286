// A level on the map: its number, how hard it is, its stars, or a chest while one waits there.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/text/Text.h"

struct LevelInfo;

class LevelPoint : public Component {
public:
    void SetNumber(int mapNumber);

    // While the avatar still walks to the next level, that one stays locked.
    static int GetShownLevel();

private:
    PART(Image, mBG);
    PART(Object, mTreasureBox);
    PART(Text, mTextName);
    PARTS(Object, mStarList);
    PARTS(Object, mStar_BG_List);

    void OnCreated() override;
    void PlaceNumber();
    void RefreshLook();
    void RefreshStars();
    void OnClick();

    LevelInfo* mLevel = nullptr; // none beyond the last one
};
