// What hides a change: a curtain, and in front of it a picture and the word "Loading". Its template includes Curtain.
#pragma once

#include "engine/Animator.h"
#include "engine/Part.h"
#include "game/app/BaseWindow.h"
#include "game/app/Label.h"

class CoverWindow : public BaseWindow {
protected:
    PART(Animator, mSpine_Loading);
    PARTS(Object, mImageList);
    PART(Label, mTextLoading);

    float GetFillScale() const; // how much larger than 720 x 1280 the screen is
    void ShowLoadingText() { mTextLoading->Show("{Loading}"); }
    void ShowRandomPicture();
    void Uncover(); // the word and the picture go, then the curtain opens

private:
    void OnCloseFinished();

    Ref<Object> mShownPicture;
};
