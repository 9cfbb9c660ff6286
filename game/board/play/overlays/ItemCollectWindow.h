// Icons of collected pieces fly to the counters; the goal is shown when they arrive.
#pragma once

#include "game/board/play/overlays/BoardOverlay.h"
#include "game/board/play/overlays/ItemCollectInfo.h"

class ItemCollectWindow : public OverlayOf<ItemCollectWindow> {
public:
    void AddRequest(const ItemCollectInfo& info); // flies with the others of this tick
    bool IsBusy() const override;                 // also while a request waits
};
