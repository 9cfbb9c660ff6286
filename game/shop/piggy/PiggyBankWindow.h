// Shows what the piggy bank holds, how long it stays, and the button that breaks it open.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Routine.h"
#include "game/app/player/RewardItem.h"
#include "game/app/windows/Dialog.h"
#include "game/shop/piggy/PiggyBankLvUpWidget.h"

#include <vector>

class PiggyBankWindow : public Dialog {
public:
    static PiggyBankWindow* GetInstance() { return sInstance; }

    void ShowClaimedCoins(const std::vector<RewardItem>& coins);

private:
    PART(Object, mButtonDetail);
    PART(Object, mButtonBuy);
    PART(Object, mButtonContinue);
    PART(Text, mTextCurGold);
    PART(Label, mTextDesc);
    PART(Label, mTextCountDown);
    PART(Image, mImageProgress);
    PART(Object, mImageSign); // marks on the bar from where the bank can be opened
    PART(Text, mTextThreshold);
    PART(Text, mTextCapacity);
    PART(PiggyBankLvUpWidget, mPiggyBankLvUp);
    PART(Object, mStrip); // the banks lie on it, below the panel

    void OnCreated() override;
    void OnShown() override;
    void Close() override;
    void Refresh();
    Routine CountDown();
    Routine SlideIn();
    void OnBuyClicked();
    void OnDetailClicked();

    static inline Ref<PiggyBankWindow> sInstance;
};
