// The list of friends, by how far they have come.
#pragma once

#include "game/app/widgets/PinnedList.h"

class RankingLevelWidget : public PinnedList {
    PART(Object, mTextNobody); // an answer has at least the player in it

    void OnUpdate() override;
    int GetCount() const override;
    int GetOwnIndex() const override;
    void FillRow(Object& row, int index) override;

    int mShownVersion = -1;
};
