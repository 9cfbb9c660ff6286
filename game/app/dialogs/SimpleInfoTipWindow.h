// Shows a line of text that rises and disappears by itself.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/BaseWindow.h"

class SimpleInfoTipWindow : public BaseWindow {
public:
    void ShowTip(const std::string& text);

    static void Open(const std::string& text);
    static void Refuse(const std::string& text); // the same, with the sound of a lock

private:
    PART(Object, mTip); // the plate below the text
    PART(Label, mTextTip);

    void OnHidden() override;
    void OnTipFinished();

    Tween mTipSequence;
};
