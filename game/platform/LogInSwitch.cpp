// <BlueButton label="{LogIn}"><with:LogInSwitch/></BlueButton> logs in to the social network, and out again. Whether
// the player is logged in comes from outside the game, so it looks each second. A tap does only what the button says:
// otherwise a double tap would log in and out.
#include "engine/scene/Routine.h"
#include "engine/scene/Template.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/Label.h"
#include "game/app/widgets/PointerListener.h"

class LogInSwitch : public Component {
    void OnCreated() override { OnClick(&GetObject(), {this, &LogInSwitch::OnTap}); }
    void OnShown() override { Follow(); }

    Routine Follow() {
        for (;;) {
            Refresh();
            co_await Seconds(1);
        }
    }

    // False when the button already said so.
    bool Refresh() {
        const bool isLoggedIn = NativeBridge::HasLoginFacebook();
        if (std::exchange(mIsLoggedIn, isLoggedIn) == isLoggedIn) return false;
        Label::On(&GetObject()).Show(isLoggedIn ? "{LogOut}" : "{LogIn}");
        GetObject().costs = isLoggedIn; // whoever taps on and on wants to log in
        GetObject().Renew();
        return true;
    }

    void OnTap() {
        if (Refresh()) return;
        if (mIsLoggedIn) NativeBridge::FacebookLogOut();
        else NativeBridge::FacebookLogin();
    }

    bool mIsLoggedIn = false;
};
COMPONENT(LogInSwitch);
