// What the settings offer to whom.
#include "game/app/native/NativeBridge.h"
#include "game/platform/AccountDeletionManager.h"
#include "game/platform/local/LocalPlugin.h"
#include "tests/app/WindowTest.h"

TEST_F(WindowTest, SettingsOfferToDeleteAnAccount) {
    Object& settings = Open("SettingWindow");
    const auto offers = [&] {
        Run(1.1f);
        return Says(settings, "Delete account");
    };
    EXPECT_FALSE(offers());
    AccountDeletionManager::GetInstance().SetUserId("7");
    ASSERT_TRUE(offers());
    Tap(settings, "Delete account");
    EXPECT_TRUE(PanelHelper::IsShown("AccountDeletionWindow"));
}

TEST_F(WindowTest, TwoTapsOnLogInDontLogOutAgain) {
    Store::Get().SetString(LocalPlugin::UserKey, "7|Ann");
    Object& settings = Open("SettingWindow");
    for (const char* const label : {"Log in", "Log out"}) {
        Run(1.5f);
        const bool wasLoggedIn = NativeBridge::HasLoginFacebook();
        Tap(settings, label);
        Run(0.2f);
        Tap(settings, label);
        Run(0.2f);
        EXPECT_NE(NativeBridge::HasLoginFacebook(), wasLoggedIn) << label;
    }
}
