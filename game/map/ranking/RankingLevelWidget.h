// The list of friends. The player's own row stays at its foot while its place is further down.
#pragma once

#include "engine/ScrollView.h"
#include "game/app/LongList.h"
#include "game/map/ranking/RankLvElement.h"

class RankingLevelWidget : public Component {
    PART(ScrollView, mScrollRect);
    PART(LongList, mWarpContent);
    PART(RankLvElement, mSelfElement);
    PART(Object, mTextNobody); // there are no friends to show

    void OnCreated() override;
    void OnStarted() override;
    void OnUpdate() override;
    void RefreshList();
    void InitItem(Object* row, int index);
    void PinOwnRow();

    int mShownVersion = -1;
};
