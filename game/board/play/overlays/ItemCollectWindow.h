// Icons of collected pieces fly to the counters; the goal is shown when they arrive.
#pragma once

#include "game/board/play/overlays/BoardOverlay.h"
#include "game/board/play/overlays/CollectIcon.h"
#include "game/board/play/overlays/ItemCollectInfo.h"

class ItemCollectWindow : public OverlayOf<ItemCollectWindow> {
public:
    void AddRequest(const ItemCollectInfo& info); // flies with the others of this tick
    bool IsBusy() const override { return mFlying > 0 || !mRequests.empty(); }
    void Clear() override;

private:
    void OnLateUpdate() override;
    void Launch(const ItemCollectInfo& info, int place, float lowest);
    // A flight takes the time from where the piece was, though its icon may appear beside that.
    Tween FlyInBow(Object& flying, Vec2 from, const CollectIcon& icon, int slot, float lowest, int place);
    Tween FlyInHop(Object& flying, Vec2 from, const CollectIcon& icon, int slot, int place);
    void OnArrived(Object& icon, const ItemCollectInfo& info);
    Vec2 GetSeenCounterPoint(int slot);

    std::vector<ItemCollectInfo> mRequests;
};
