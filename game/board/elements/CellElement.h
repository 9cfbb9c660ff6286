// The view of a cell: its covers, its gate, and the frame of the board around it. Without looks there is none.
#pragma once

#include "engine/Part.h"
#include "game/board/CellData.h"

class CellElement : public Component {
public:
    CellData* mData = nullptr;

    void SetData(CellData& data);
    void Refresh();
    void RefreshChainNetLinks();
    void PlayClickShake();
    void PlayGrassShake(int index); // the later in a run, the later it moves
    void PlayChainNetShake(int index);
    void PlayChainNetClick();
    void PlayRopeClick();
};
