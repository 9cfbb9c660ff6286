#include "game/map/settings/SettingWindow.h"

#include "game/app/dialogs/OurPage.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/AccountDeletionManager.h"

COMPONENT(SettingWindow);

static constexpr int DeveloperTaps = 7; // on an empty corner

static void RateGame() {
    NativeBridge::OnRate();
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    players.GetPlayerData().HasRate = 1;
    players.SetPlayerData(players.GetPlayerData());
}

static bool HasAccount() {
    return NativeBridge::HasLoginFacebook() || NativeBridge::HasLoginIOS() ||
           !AccountDeletionManager::GetInstance().GetUserId().empty();
}

static void DeleteAccount() {
    PanelHelper::Open(HasAccount() ? "AccountDeletionWindow" : "AccountDeletionNotLoginWindow");
}

void SettingWindow::OnStarted() {
    OnClick(mButtonContactUs, {this, [] { NativeBridge::OnSendMail(); }});
    OnClick(mButtonPrivacy, {this, [] { OpenOurPage("privacy_policy"); }});
    OnClick(mButtonRate, {this, RateGame});
    OnClick(mButtonAccountDeletion, {this, DeleteAccount});
    OnClick(mButtonLanguage, {this, [this] {
                                  SetOnClosed({this, &SettingWindow::OpenLanguageWindow});
                                  Close();
                              }});
    PointerListener::Get(mButtonDebug, false).onClick = {this, &SettingWindow::OnDebugButton};
}

void SettingWindow::OnShown() {
    Dialog::OnShown();
    mDebugTaps = 0;
    AudioManager* const audio = AudioManager::GetInstance();
    const SoundSettings settings = audio ? audio->GetSettings() : SoundSettings();
    mButtonSound->Init(!settings.SoundMute, Switch(&SoundSettings::SoundMute));
    mButtonMusic->Init(!settings.MusicMute, Switch(&SoundSettings::MusicMute));
    FollowAccount();
}

Callback<bool> SettingWindow::Switch(bool SoundSettings::*mute) {
    return {this, [mute](bool isOn) {
                AudioManager* const audio = AudioManager::GetInstance();
                if (!audio) return;
                SoundSettings settings = audio->GetSettings();
                settings.*mute = !isOn;
                audio->SetSettings(settings);
            }};
}

Routine SettingWindow::FollowAccount() {
    while (true) {
        mButtonAccountDeletion->SetActive(HasAccount());
        mButtonAccountDeletion->SetSize({Label::On(mButtonAccountDeletion).GetPreferredSize().x, 60});
        co_await Seconds(1);
    }
}

// The settings open anew, and so in the new language, when the player comes back.
void SettingWindow::OpenLanguageWindow() {
    PanelHelper::Open("LanguageSwitchWindow", [](Object& window) {
        window.Get<BaseWindow>()->SetOnClosed({&window, [] { PanelHelper::Open("SettingWindow"); }});
    });
}

void SettingWindow::OnDebugButton() {
    if (++mDebugTaps <= DeveloperTaps && !EditorModeSwitch::IsEditorMode) return;
    mDebugTaps = 0;
    PanelHelper::Open("DeveloperDebuggingWindow");
}
