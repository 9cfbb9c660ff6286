// Shows a single thing that the player has just got. Others open it with ShowReward.
#pragma once

#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "game/app/player/RewardItem.h"
#include "game/shop/rewards/RewardPopup.h"

class ItemGetWindow : public RewardPopup {
public:
    static ItemGetWindow* GetInstance() { return sInstance; }

    void Show(const RewardItem& reward) { ShowWithCallback(reward, {}); }
    void ShowWithCallback(const RewardItem& reward, Callback<> closed);

private:
    PART(Object, mGroup);
    PART(Image, mIcon);
    PART(Text, mTextNum);

    void OnCreated() override;
    void OnTapped() override;

    static inline Ref<ItemGetWindow> sInstance;

    RewardItem mReward;
};
