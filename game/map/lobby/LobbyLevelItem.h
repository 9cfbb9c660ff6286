// A level in the lobby's list: its number and stars, or a lock.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/Text.h"

struct LevelInfo;

class LobbyLevelItem : public Component {
public:
    void Setup(const LevelInfo& level);

private:
    PART(Object, mBG);
    PART(Object, mNormal);
    PART(Object, mCurrent);
    PART(Object, mLock);
    PART(Text, mText);
    PARTS(Object, mStarList);

    void OnStarted() override;
    void ShowStars(int count);

    const LevelInfo* mLevel = nullptr;
};
