// Offers five more moves when they have run out: for coins, for money, or for a video. Whoever declines has lost.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/BaseWindow.h"
#include "game/levelflow/play/LossesWidget.h"
#include "game/shop/offers/ReliveGiftPack.h"

class MovesUseOutWindow : public BaseWindow {
public:
    static constexpr int Moves = 5;
    static constexpr int Price = 100; // in coins; each further offer in the same level costs as much more

    static void OnMovesPurchased(); // in the store
    static void OnAdRewarded();

private:
    PART(Image, mMask);
    PART(Object, mUI);
    PART(Object, mNormal);    // the offer
    PART(Object, mPushLvObj); // what is lost besides a life: shown once before the player gives up
    PART(LossesWidget, mLosses);
    PART(Label, mText_1);
    PART(Text, mTextMoves);
    PART(Text, mText_Price);
    PARTS(Object, mPrizeList); // one for each offer in the same level
    PART(Object, mButtonBuy);
    PART(Object, mButtonCash);
    PART(Object, mButtonFreeGet);
    PARTS(Object, mButtonClose);
    PART(ReliveGiftPack, mReliveGiftPack); // for players who lack the coins
    PART(Object, mButtonSeeTheBoard);
    PART(Object, mTextSeeTheBoard);
    PART(Object, mTextClickToBack);

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

    void Refresh();
    void ShowBoardHint();
    void HideBoardHints();
    void MakeRoomForPack();
    void OnBuyClick();
    void OnCashClick();
    void OnVideoClick();
    void OnCloseClick();
    void OnSeeBoardClick();

    bool GrantMoves();
    void End(Callback<> then); // the window slides out, and no button answers any more
    void OfferRevivePack();
    void ReopenOffer();
    void GiveUp();

    static inline Ref<MovesUseOutWindow> sInstance;

    bool mIsOpen = false;    // the offer stands: neither accepted nor declined
    bool mIsTurning = false; // the board is being revealed or covered again
    Tween mClosing;
};
