// Remembers whether the player has accepted the privacy terms.
#pragma once

class PrivacyManager {
public:
    static PrivacyManager& GetInstance();

    void Load();
    bool HasAccepted() const { return mHasAccept; }
    void Accept();

private:
    bool mHasAccept = false;
};
