// A popup: it pops in over a dimmed screen, and pops out before it closes. Its template includes DialogFrame.
//
//     void ExitConfirmWindow::OnStarted() {
//         OnClick(mButtonExit, {this, [] { NativeBridge::OnExit(); }});
//     }
#pragma once

#include "engine/Part.h"
#include "game/app/BaseWindow.h"
#include "game/app/Label.h"

class Dialog : public BaseWindow {
protected:
    PART(Object, mUI);
    PART(Object, mBG);
    PART(Label, mTextTitle);
    OPTIONAL_PART(Object, mButtonClose); // closes, unless the window gives it something else to do

    void OnCreated() override;
    void OnShown() override;

    void Close(); // pops out, hides the window, and tells whoever asked for it
};
