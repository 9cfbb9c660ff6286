// Hides a change below it: with a curtain, and in front of that a picture and the word "Loading". Its template includes
// Curtain.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/scene/Part.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/BaseWindow.h"

class CoverWindow : public BaseWindow {
public:
    // True from when a cover begins to close until it begins to open.
    static bool HidesAll() { return sClosed && sClosed->GetObject().IsShown(); }

protected:
    PART(Animator, mSpine_Loading);
    PARTS(Object, mImageList);
    PART(Label, mTextLoading);

    void OnShown() override { sClosed = this; }
    float GetFillScale() const; // how much larger than 720 x 1280 the screen is
    void ShowLoadingText() { mTextLoading->Show("{Loading}"); }
    void ShowRandomPicture();
    void Uncover(); // the word and the picture go, then the curtain opens

private:
    void OnCloseFinished();

    static inline Ref<CoverWindow> sClosed;

    Ref<Object> mShownPicture;
};
