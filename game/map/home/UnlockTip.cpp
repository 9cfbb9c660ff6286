// The text has 55 where the level belongs.
#include "game/map/home/UnlockTip.h"

#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/Label.h"

void ShowUnlockTip(int levelIndex) {
    AudioManager::PlaySound("sound_locked");
    if (const auto text = Localize("{UnlockAtLv55}"))
        SimpleInfoTipWindow::Open(Replace(*text, "55", std::to_string(levelIndex)));
}
