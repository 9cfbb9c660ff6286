// Lets the player choose the language; everything on the screen changes at once.
#pragma once

#include "game/app/dialogs/LanguageSwitchElement.h"
#include "game/app/windows/Dialog.h"

class LanguageSwitchWindow : public Dialog {
    PARTS(LanguageSwitchElement, mElementList);

    void OnCreated() override;
    void Refresh();
};
