// The answer to a login comes from outside the game, so the window looks each second whether somebody is logged in.
#include "game/platform/LogInWindow.h"

#include "game/app/native/NativeBridge.h"

COMPONENT(LogInWindow);

void LogInWindow::OnCreated() {
    Dialog::OnCreated();
    mAc_ESC = {this, &LogInWindow::Close};
}

void LogInWindow::OnShown() {
    Dialog::OnShown();
    Refresh();
}

Routine LogInWindow::Refresh() {
    for (;;) {
        mTextDesc->Show(NativeBridge::HasLoginFacebook() ? "{SavedDataDesc}" : "{SaveDataDesc}");
        co_await Seconds(1);
    }
}
