// One goal of the level on the display: its icon, and below it how many are left, or a tick.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/board/records/LevelTarget.h"

class TargetElement : public Component {
public:
    void SetTarget(const LevelTarget& target);
    void ShowLine(bool isShown) { mLine->SetActive(isShown); } // between it and the next

private:
    PART(Image, mIcon);
    PART(Text, mTextNum);
    PART(Object, mTick);
    PART(Object, mLine);

    void Jump();
    int mShown = 0; // how many have arrived
};
