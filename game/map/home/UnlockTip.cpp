// The text has 55 where the level belongs.
#include "game/map/home/UnlockTip.h"

#include "game/app/AudioManager.h"
#include "game/app/Label.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"

void ShowUnlockTip(int levelIndex) {
    AudioManager::PlaySound("sound_locked");
    if (const auto text = Localize("{UnlockAtLv55}"))
        SimpleInfoTipWindow::Open(Replace(*text, "55", std::to_string(levelIndex)));
}
