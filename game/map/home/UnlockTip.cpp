#include "game/map/home/UnlockTip.h"

#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/widgets/Label.h"

void ShowUnlockTip(int level, const char* text) {
    if (const auto tip = Localize(text)) SimpleInfoTipWindow::Refuse(Replace(*tip, "55", std::to_string(level)));
}
