// Shows a single thing that the player has just got. Others open it with ShowReward.
#pragma once

#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "game/app/player/RewardItem.h"
#include "game/shop/rewards/RewardPopup.h"

class ItemGetWindow : public RewardPopup {
public:
    void Show(const RewardItem& reward, const Callback<>& closed);

private:
    PART(Object, mGroup);
    PART(Image, mIcon);
    PART(Text, mTextNum);

    void OnTapped() override;

    RewardItem mReward;
};
