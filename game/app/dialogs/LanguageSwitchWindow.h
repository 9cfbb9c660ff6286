// Lets the player choose the language; everything on the screen changes at once.
#pragma once

#include "game/app/Dialog.h"
#include "game/app/dialogs/LanguageSwitchElement.h"

class LanguageSwitchWindow : public Dialog {
    PARTS(LanguageSwitchElement, mElementList);

    void OnCreated() override;
    void Refresh();
};
