// The list of friends, by how far they have come.
#pragma once

#include "game/app/widgets/Label.h"
#include "game/app/widgets/PinnedList.h"

class RankingLevelWidget : public PinnedList {
    PART(Label, mTextNobody); // there are no friends to show

    void OnUpdate() override;
    int GetCount() const override;
    int GetOwnIndex() const override;
    void FillRow(Object& row, int index) override;

    int mShownVersion = -1;
};
