// Shows the player's own portrait, marked as mIcon, and follows logins.
#include "engine/DateTime.h"
#include "engine/Part.h"
#include "engine/Routine.h"
#include "game/app/AvatarImage.h"
#include "game/app/native/NativeBridge.h"

class AinIconWidget : public Component {
    PART(AvatarImage, mIcon);

    void OnShown() override { Follow(); }
    Routine Follow() {
        for (;;) {
            Refresh();
            co_await Seconds(1);
        }
    }

    void Refresh() {
        constexpr int pause = 60;
        const bool isLoggedIn = NativeBridge::HasLoginFacebook();
        if (isLoggedIn && DateTime::Now() - mLastRefresh <= pause) return;
        mLastRefresh = isLoggedIn ? DateTime::Now() : DateTime();
        const std::string user = isLoggedIn ? NativeBridge::GetSelfFacebookInfo() : ""; // "id|name"
        mIcon->ShowUser(user.substr(0, user.find('|')));
    }

    DateTime mLastRefresh;
};
COMPONENT(AinIconWidget);
