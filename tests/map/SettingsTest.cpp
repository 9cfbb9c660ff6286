// Who has an account finds the way to delete it.
#include "game/platform/AccountDeletionManager.h"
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
