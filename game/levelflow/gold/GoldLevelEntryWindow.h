// Opens before a gold level, and at other times tells how far away the next one is.
#pragma once

#include "game/app/windows/EventWindow.h"

struct LevelInfo;

class GoldLevelEntryWindow : public EventWindow {
public:
    void SetLevel(LevelInfo& level);
    void SetCallbacks(Callback<> onPlay, Callback<> onClose) override;

private:
    PART(Label, mTextDesc);

    void Refresh();
    void StartLevel();

    LevelInfo* mLevel = nullptr;
};
