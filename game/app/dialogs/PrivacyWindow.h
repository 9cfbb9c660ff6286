// Asks for the player's consent to the privacy policy and the terms of service. It is a panel of the boot scene, and
// stays hidden until somebody shows it.
#pragma once

#include "engine/scene/Part.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/BaseWindow.h"

class PrivacyWindow : public BaseWindow {
    PART(Object, mButtonPrivacy);
    PART(Object, mButtonTerms);
    PART(Object, mButtonAccept);
    PART(Object, mButtonClose);

    void OnStarted() override;
    void LayOutLinks();
    void Answer(bool accepted);
};
