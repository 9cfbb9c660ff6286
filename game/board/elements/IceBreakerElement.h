// A machine that pulls in a track of ice, a cell with every hit, and drives off when none is left.
//
// Its record knows how many cells are still to be hit free. The view follows at its own pace, gives each cell back to
// the board when the ice has left it, and counts the machine when it has driven off.
#pragma once

#include "game/board/elements/ItemElement.h"
#include "game/board/play/TurnHold.h"
#include "game/board/records/CellPos.h"

class IceBreakerElement : public ItemElement {
public:
    void Refresh() override;
    void PlayClick() override;

protected:
    void OnUpdate() override;

private:
    CellPos GetTrackCell(int distance) const;
    void Leave();

    void BuildTrack();
    void ShowTrack();

    int mHeld = -1;       // cells that it still holds
    float mLength = 0;    // of the ice, in cells
    bool mIsFree = false; // all was hit
    TurnHold mHold;
    Tween mShakeTween;

    std::vector<Ref<Object>> mIce; // with its lane, by the distance from 1
};
