// One level on the trail of a series: locked, the next to play, or won with its stars. A present stands in its place
// until its prize is taken.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/events/series/levels/SeriesLevels.h"

class SeriesWindow;

class SeriesLevelElement : public Component {
public:
    void Show(SeriesWindow& window, SeriesLevels& series, int index);

private:
    PART(Image, mBG);
    PART(Text, mTextName);
    PART(Image, mTreasureBox);
    PARTS(Object, mStar_BG_List);
    PARTS(Object, mStarList);

    void OnCreated() override;
    void OpenLevelOrBox();

    LevelInfo* mLevel = nullptr;
    Ref<SeriesWindow> mWindow;
};
