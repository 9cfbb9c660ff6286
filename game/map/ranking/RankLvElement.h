// A friend in the ranking: place, portrait, name and level.
#pragma once

#include "engine/Part.h"
#include "game/app/AvatarImage.h"
#include "game/app/Label.h"

struct LevelRankingEntry;

class RankLvElement : public Component {
public:
    void SetData(const LevelRankingEntry& entry, bool isOwn);

private:
    PART(Image, mBG);
    PARTS(Object, mRanking); // medals for the first three
    PART(Text, mTextRanking);
    PART(AvatarImage, mIcon);
    PART(Text, mTextName);
    PART(Label, mTextLevel);
};
