// A chest drops in, is opened with a tap, and deals its cards. What is in it and what it costs is up to the window:
//
//     class PresentItemWindow : public ChestWindow {
//         PrizeCards Open() override { return mCards; }
//         void Claim() override {}                          he has them already
//     };
#pragma once

#include "engine/picture/Animator.h"
#include "engine/picture/Group.h"
#include "engine/scene/Routine.h"
#include "game/app/windows/BaseWindow.h"
#include "game/daily/chests/ChestPrizes.h"
#include "game/daily/chests/PrizeCard.h"

class ChestWindow : public BaseWindow {
protected:
    PART(Image, mBG);
    PART(Group, mLight); // comes and goes with the chest
    PART(Animator, mChest);
    PARTS(PrizeCard, mCardList);
    PART(Object, mPos_Start); // where the cards come from
    PART(Object, mButtonOpen);
    PART(Object, mButtonClaim);

    void OnCreated() override;
    void OnShown() override;

    virtual PrizeCards Open() = 0;
    virtual void Claim() = 0;     // grants the cards
    virtual void OnAllOpened() {} // the claim button has appeared

    Routine OpenOnceMore(); // another chest, with other cards
    const PrizeCards& GetCards() const { return mCards; }
    static void ShowButton(Object* button);
    static void ShrinkButton(Object* button); // away, after a tap

    Callback<> mChestGone; // called before the coins fly

private:
    Routine DropIn();
    Routine Drop();
    Routine Reveal();
    Routine Leave();
    void DealCards();
    void Finish();

    PrizeCards mCards;
};
