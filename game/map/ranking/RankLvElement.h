// A friend in the ranking: place, portrait, name and level.
#pragma once

#include "engine/scene/Part.h"
#include "game/app/widgets/AvatarImage.h"
#include "game/app/widgets/Label.h"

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
