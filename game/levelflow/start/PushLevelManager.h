// The winning streak: each win of the next new level adds one, and any lost or abandoned level ends it. It earns a
// crown, and the crown brings up to three bombs to the next new level.
#pragma once

#include "game/app/Stored.h"

class PushLevelManager {
public:
    static PushLevelManager& GetInstance();

    void Init();

    int GetRemainingSeconds() const; // above 0 once the feature is open, and it never ends
    int GetWinCount() const { return mWinCount; }
    void AddLevelWin();
    void ResetWinCount() { mWinCount = 0; }

    static constexpr int GetCrown(int wins) { return wins <= 0 ? 0 : wins < 3 ? wins : 3; }

    // What the player has been shown.
    bool HasTip() const { return mHasTip; }
    void SetHasTip() { mHasTip = true; }
    bool CanShowCharacterTip() const { return !mHasShownCharacter; }
    void SetCharacterTipShown() { mHasShownCharacter = true; }

private:
    Stored<int> mWinCount{"pimMap_KeyPushLv_WinCount"};
    Stored<bool> mHasTip{"pimMap_KeyPushLv_HasTip"};
    Stored<bool> mHasShownCharacter{"pimMap_KeyShowMossa_PushLevelManager"};
};
