#include "game/daily/chests/ChestWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/shop/rewards/ShowRewards.h"

void ChestWindow::OnCreated() {
    OnClick(mButtonOpen, {this, [this] {
                              mButtonOpen->SetActive(false);
                              DealCards();
                          }});
    OnClick(mButtonClaim, {this, [this] { Leave(); }});
}

void ChestWindow::OnShown() {
    mCards.clear();
    for (const auto& card : mCardList) card->GetObject().SetActive(false);
    for (Object* button : {&*mButtonOpen, &*mButtonClaim}) button->SetActive(false);
    KillTweens(mBG);
    mBG->color.a = 0;
    FadeTo(mBG, 0.85f, 0.3f);
    mLight->alpha = 0;
    FadeTo(mLight, 1, 0.3f);
    DropIn();
}

Routine ChestWindow::DropIn() {
    mChest->GetObject().scale = {1, 1};
    Drop();
    co_await Seconds(0.9f);
    mButtonOpen->SetActive(true);
}

Routine ChestWindow::Drop() {
    mChest->GetObject().SetActive(true);
    mChest->Clear();
    mChest->Play("drop");
    co_await Seconds(0.2f);
    AudioManager::PlaySound("qv_sound_boxDropDown");
}

void ChestWindow::ShowButton(Object* button) {
    button->SetActive(true);
    button->ignoresTaps = false;
    button->scale = {0.2f, 0.2f};
    Sequence(button)
        .Append(ScaleTo(button, 1.04f, 0.15f, Ease::OutSine))
        .Append(ScaleTo(button, 0.96f, 0.16f, Ease::InOutSine))
        .Append(ScaleTo(button, 1, 0.16f, Ease::OutQuad));
}

void ChestWindow::ShrinkButton(Object* button) {
    button->ignoresTaps = true;
    KillTweens(button); // it may still be growing
    ScaleTo(button, 0, 0.2f);
}

void ChestWindow::DealCards() {
    mCards = Open();
    for (std::size_t i = 0; i < mCards.size(); ++i) mCardList[i]->SetData(mCards[i]);
    Reveal();
}

Routine ChestWindow::Reveal() {
    AudioManager::PlaySound("sound_chest_open");
    for (std::size_t i = 0; i < mCards.size(); ++i) {
        const float distance = mCards.size() > 2 ? 225 : 300;
        const Vec2 to{distance * (float(i) - float(mCards.size() - 1) / 2), 215};
        mChest->Play(i == 0 ? "open" : "next");
        mCardList[i]->FlyOut(mPos_Start->position, to);
        AudioManager::PlaySound("qv_sound_button_clicked");
        co_await Seconds(1);
    }
    co_await Seconds(0.25f);
    ShowButton(mButtonClaim);
    OnAllOpened();
}

Routine ChestWindow::OpenOnceMore() {
    mButtonClaim->SetActive(false);
    for (const auto& card : mCardList) card->GetObject().SetActive(false);
    mChest->GetObject().SetActive(false);
    co_await Seconds(0.3f);
    Drop();
    co_await Seconds(1);
    DealCards();
}

Routine ChestWindow::Leave() {
    ShrinkButton(mButtonClaim);
    Claim();
    float delay = 0.2f;
    for (std::size_t i = 0; i < mCards.size(); ++i, delay += 0.1f) mCardList[i]->Vanish(delay);
    ScaleTo(mChest, 0, 0.2f, Ease::InBack).Delay(delay);
    FadeTo(mLight, 0, 0.2f).Delay(delay);
    co_await Seconds(delay + 0.2f);
    Finish();
}

void ChestWindow::Finish() {
    int coins = 0;
    for (const Prize& card : mCards) coins += card.Coins;
    const Callback<> closed = std::exchange(mOnClosed, {});
    const Vec2 from = mPos_Start->ToCanvas();
    GetObject().SetActive(false);
    std::exchange(mChestGone, {})();
    if (coins > 0) FlyCoins(from, coins / 5, closed);
    else closed();
}
