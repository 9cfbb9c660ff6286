// A toast: a line that rises and disappears by itself.
#pragma once

#include "engine/Part.h"
#include "engine/Tween.h"
#include "game/app/BaseWindow.h"
#include "game/app/Label.h"

class SimpleInfoTipWindow : public BaseWindow {
public:
    void ShowTip(const std::string& text);

    static void Open(const std::string& text);

private:
    PART(Object, mTip); // the plate below the text
    PART(Label, mTextTip);

    void OnHidden() override;
    void OnTipFinished();

    Tween mTipSequence;
};
