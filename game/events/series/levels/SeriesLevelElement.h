// One level of a series: locked, the next to play, or won with its stars. A chest stands on it until its prize is
// taken.
#pragma once

#include "engine/Image.h"
#include "engine/Part.h"
#include "engine/Text.h"
#include "game/events/series/levels/SeriesLevels.h"

class SeriesWindow;

class SeriesLevelElement : public Component {
public:
    void Show(SeriesWindow& window, SeriesLevels& series, int index);

private:
    PART(Image, mBG);
    PART(Text, mTextName);
    PART(Object, mTreasureBox);
    PARTS(Object, mStarList);

    void OnCreated() override;

    LevelInfo* mLevel = nullptr;
    Ref<SeriesWindow> mWindow;
};
