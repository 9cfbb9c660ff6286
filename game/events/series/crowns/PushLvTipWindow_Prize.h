// Explains the winning streak, and shows how far the player has come.
#pragma once

#include "engine/picture/Image.h"
#include "game/app/windows/EventWindow.h"

class PushLvTipWindow_Prize : public EventWindow {
    PART(Image, mFG);
    PART(Object, mSign);
    PARTS(Object, mPosList);      // where the sign stands without a crown, and under each
    PARTS(Object, mNormalBgList); // one for each crown
    PARTS(Object, mBgList);       // the same, lit
    PART(Object, mMossaWidget);   // the fox explains it, the first time

    void OnShown() override;
    void ShowStreak();
    void LightCrown(int crown);
};
