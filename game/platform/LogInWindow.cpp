// Whether somebody is logged in is asked anew each second: the answer comes from outside the game.
#include "game/platform/LogInWindow.h"

#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/PointerListener.h"

COMPONENT(LogInWindow);

void LogInWindow::OnCreated() {
    Dialog::OnCreated();
    mAc_ESC = {this, &LogInWindow::Close};
    OnClick(mButtonFacebookLogIn, {this, [] {
                                       if (NativeBridge::HasLoginFacebook()) NativeBridge::FacebookLogOut();
                                       else NativeBridge::FacebookLogin();
                                   }});
}

void LogInWindow::OnShown() {
    Dialog::OnShown();
    Refresh();
}

Routine LogInWindow::Refresh() {
    for (;;) {
        const bool isLoggedIn = NativeBridge::HasLoginFacebook();
        mTextDesc->Show(isLoggedIn ? "{SavedDataDesc}" : "{SaveDataDesc}");
        Label::On(mButtonFacebookLogIn).Show(isLoggedIn ? "{LogOut}" : "{LogIn}");
        co_await Seconds(1);
    }
}
