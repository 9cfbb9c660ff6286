// The palette: a list of what the mouse can place on the board.
#pragma once

#include "engine/layout/ScrollView.h"
#include "engine/scene/Part.h"
#include "game/app/windows/BaseWindow.h"
#include "game/editor/model/CardInfo.h"

class CardSelectWindow : public BaseWindow {
public:
    void SelectCard(const CardInfo& card); // or nothing, when it's selected already

private:
    PART(Object, mUI);
    PART(ScrollView, mScrollView);
    PART(Object, mContent);
    PART(Object, mPos_1);
    PART(Object, mPos_2);
    PART(Object, mButtonUp);
    PART(Object, mButtonDown);
    VALUE(const Template*, mCardTemplate);

    void OnStarted() override;
    void Unfold(bool isExpanded);

    int mSelectedId = -1;
};
