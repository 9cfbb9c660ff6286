// What the settings offer to whom.
#include "game/app/native/NativeBridge.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/ToggleSwitch.h"
#include "game/platform/AccountDeletionManager.h"
#include "game/platform/local/LocalPlugin.h"
#include "tests/app/WindowTest.h"

// Opens the settings and checks that they follow the state of the account, the login and the sound
// while they stay open. Buttons are found by their labels and tapped as a player would, while the
// switches are clicked directly through their listeners. Pauses between the steps let the window
// catch up.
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
    // Goes both ways. The first tap changes the login, and the second, 0.2 seconds later, must not
    // change it back.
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

TEST_F(WindowTest, SoundAndMusicHaveASwitchEach) {
    AudioManager& audio = world.GetRoot().AddChild("audio").Add<AudioManager>();
    const auto switches = Open("SettingWindow").GetAll<ToggleSwitch>();
    // Clicks one switch and returns whether sound and music are on, in this order, so each result
    // also shows that the other one stayed as it was.
    const auto turn = [&](std::size_t index) {
        PointerListener& button = *switches[index]->GetObject().GetAll<PointerListener>().front();
        button.onClick(&button.GetObject());
        const SoundSettings settings = audio.GetSettings();
        return std::pair(!settings.SoundMute, !settings.MusicMute);
    };
    EXPECT_EQ(turn(0), std::pair(false, true));
    EXPECT_EQ(turn(1), std::pair(false, false));
    EXPECT_EQ(turn(0), std::pair(true, false));
}
