// Explains the winning streak, and shows how far the player has come.
#pragma once

#include "engine/Image.h"
#include "game/app/Dialog.h"

class PushLvTipWindow_Prize : public Dialog {
public:
    // With `onPlay` it offers to play, without it only to go on. Each is called once, when the window has closed.
    void SetCallbacks(Callback<> onPlay, Callback<> onClose);

private:
    PART(Object, mButtonPlay);
    PART(Object, mButtonContinue);
    PART(Image, mFG);
    PART(Object, mSign);
    PARTS(Object, mPosList);      // where the sign stands without a crown, and under each
    PARTS(Object, mNormalBgList); // one for each crown
    PARTS(Object, mBgList);       // the same, lit
    PART(Object, mMossaWidget);   // the fox explains it, the first time

    void OnStarted() override;
    void OnShown() override;
    void ShowStreak();
    void LightCrown(int crown);
};
