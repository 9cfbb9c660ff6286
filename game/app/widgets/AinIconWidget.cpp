// Shows the player's own portrait, marked as mIcon, and changes it when he logs in or out.
#include "engine/base/DateTime.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/AvatarImage.h"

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
        const std::string id = user.substr(0, user.find('|'));
        if (!isLoggedIn || !id.empty()) mIcon->ShowUser(id);
    }

    DateTime mLastRefresh;
};
COMPONENT(AinIconWidget);
