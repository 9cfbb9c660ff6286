// The gift bundle beside the offer for more moves, for players who lack the coins.
#pragma once

#include "engine/scene/Component.h"
#include "game/app/player/RewardItem.h"

#include <vector>

class ReliveGiftPack : public Component {
public:
    static ReliveGiftPack* GetInstance() { return sInstance; }

    void SetCallback(Callback<> bought) { mBought = std::move(bought); }
    bool ShowGrantedGoods(const std::vector<RewardItem>& goods);

private:
    void OnCreated() override { sInstance = this; }

    static inline Ref<ReliveGiftPack> sInstance;

    Callback<> mBought; // stays for the next time
};
