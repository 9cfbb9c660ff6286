// Sells the gift bundle that is offered just now, while its time runs.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/player/RewardItem.h"
#include "game/app/windows/Dialog.h"

#include <vector>

class GiftPackageWindow : public Dialog {
public:
    static GiftPackageWindow* GetInstance() { return sInstance; }

    bool ShowGrantedGoods(const std::vector<RewardItem>& goods); // whoever waits goes on after them

private:
    PART(Text, mTextCountDown);

    void OnCreated() override;
    void OnShown() override;
    Routine CountDown();

    static inline Ref<GiftPackageWindow> sInstance;
};
