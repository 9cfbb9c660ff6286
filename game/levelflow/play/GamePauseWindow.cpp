#include "game/levelflow/play/GamePauseWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/screen/SafeAreaManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/levelflow/play/QuitConfirmWindow.h"

COMPONENT(GamePauseWindow);

void GamePauseWindow::OnCreated() {
    for (Object* button : {mButtonRePlay.Get(), mButtonSound.Get(), mButtonMusic.Get()})
        mUnfolding.push_back({button, button->position});
}

static void Flip(bool SoundSettings::*mute) {
    AudioManager* const audio = AudioManager::GetInstance();
    if (!audio) return;
    SoundSettings settings = audio->GetSettings();
    settings.*mute = !(settings.*mute);
    audio->SetSettings(settings);
}

void GamePauseWindow::OnStarted() {
    const auto flip = [this](bool SoundSettings::*mute) {
        return Callback<Object*>(this, [this, mute] {
            Flip(mute);
            RefreshSwitches();
        });
    };
    OnClick(mButtonRePlay, {this, &GamePauseWindow::OnReplayButton});
    OnClick(mButtonSound, flip(&SoundSettings::SoundMute));
    OnClick(mButtonMusic, flip(&SoundSettings::MusicMute));
    OnClick(mButtonContinue, {this, &GamePauseWindow::OnContinueButton});
    PointerListener::Get(mBG, false);
    OnClick(mBG, {this, &GamePauseWindow::OnContinueButton});
    mRightBottom->position.y += SafeAreaManager::GetBottomInset();
}

static constexpr float width = 114, folded = 120, unfolded = 470;

void GamePauseWindow::PlayOpen() {
    RefreshSwitches();
    mBlackBG->color.a = 0;
    mImageBG->SetSize({width, folded});
    for (const auto& [button, place] : mUnfolding) {
        button->position = mButtonContinue->position;
        button->Find("group")->scale = {0.8f, 0.8f};
    }
    Unfold(true);
}

void GamePauseWindow::Unfold(bool open) {
    FadeTo(mBlackBG, open ? 0.8f : 0, 0.2f);
    SizeTo(mImageBG, {width, open ? unfolded : folded}, 0.2f, Ease::OutSine);
    for (const auto& [button, place] : mUnfolding) {
        MoveTo(button, open ? place : mButtonContinue->position, 0.2f, Ease::OutSine);
        ScaleTo(button->Find("group"), open ? 1 : 0.8f, 0.2f, Ease::OutSine);
    }
}

void GamePauseWindow::RefreshSwitches() {
    AudioManager* const audio = AudioManager::GetInstance();
    const SoundSettings settings = audio ? audio->GetSettings() : SoundSettings();
    const auto show = [](Object* button, bool isMuted) {
        button->Find("group/open")->SetActive(!isMuted);
        button->Find("group/close")->SetActive(isMuted);
    };
    show(mButtonSound, settings.SoundMute);
    show(mButtonMusic, settings.MusicMute);
}

void GamePauseWindow::OnContinueButton() {
    Unfold(false);
    CloseAfter(0.3f);
}

void GamePauseWindow::OnReplayButton() {
    CloseAfter(0.1f);
    QuitConfirmWindow::OpenBeforeReplay();
}

Routine GamePauseWindow::CloseAfter(float seconds) {
    co_await Seconds(seconds);
    PanelHelper::Close("GamePauseWindow");
}
