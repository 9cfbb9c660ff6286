// Remembers whether the player has accepted the privacy terms.
#pragma once

#include "game/app/Only.h"
#include "game/app/Stored.h"

class PrivacyManager {
public:
    static PrivacyManager& GetInstance() { return Only<PrivacyManager>(); }

    bool HasAccepted() const { return mHasAccept; }
    void Accept() { mHasAccept = true; }

private:
    Stored<bool> mHasAccept{"keyHasAccept_PrivacyManager"};
};
