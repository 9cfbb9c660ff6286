#include "game/minigames/windows/SmallGameResultWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"

void SmallGameResultWindow::ShowGroups(const std::vector<Object*>& groups, const char* sound) {
    mIsChosen = false;
    KillTweens(mBlack);
    mBlack->color = {0, 0, 0, 0};
    FadeTo(mBlack, 0.8f, 0.3f);
    for (Object* const group : groups) group->SetActive(false); // nobody can tap yet what comes last
    PopIn(groups);
    AudioManager::StopMusic();
    AudioManager::PlaySound(sound);
}

Routine SmallGameResultWindow::PopIn(std::vector<Object*> groups) {
    for (Object* const group : groups) {
        KillTweens(group);
        group->SetActive(true);
        group->scale = {};
        ScaleTo(group, 1, 0.3f, Ease::OutBack);
        co_await Seconds(0.2f);
    }
}

bool SmallGameResultWindow::TakeChoice() {
    if (std::exchange(mIsChosen, true)) return false;
    CallLater(0, {this, [this] { GetObject().SetActive(false); }});
    return true;
}
