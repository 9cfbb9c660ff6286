// A card that turns over is drawn flat: it only grows narrow and wide again.
#include "game/daily/chests/PrizeCard.h"

#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
#include "game/daily/chests/ChestPrizes.h"

#include <fmt/format.h>

COMPONENT(PrizeCard);

void PrizeCard::SetData(const Prize& prize) {
    const RewardItem thing = ListPrize(prize).front();
    mTextName->Show(GetPrizeName(thing.PrizeType));
    mIcon->picture = thing.IconName;
    const int minutes = prize.InfiniteLifeMinutes;
    mTextNum->text = minutes > 60 ? fmt::format("{:g}h", float(minutes) / 60) : thing.CountText;
}

void PrizeCard::FlyOut(Vec2 from, Vec2 to) {
    Object& card = GetObject();
    static constexpr float large = 1.2f;
    KillTweens(this); // of a chest that was left
    KillTweens(&card);
    card.SetActive(true);
    card.position = from;
    card.scale = {};
    mFront->SetActive(false);
    mBack->SetActive(true);
    mTextName->GetObject().SetActive(false);
    mSparks->SetActive(false);
    Sequence(this)
        .Wait(0.2f)
        .Call({this, [] { AudioManager::PlaySound("sound_card_deal"); }})
        .Append(MoveTo(&card, {0, to.y}, 0.25f, Ease::OutSine))
        .Join(ScaleTo(&card, large, 0.25f, Ease::OutSine))
        .Append(ScaleTo(&card, {0, large}, 0.1f, Ease::InSine))
        .Call({this, &PrizeCard::TurnOver})
        .Append(ScaleTo(&card, large, 0.1f, Ease::OutSine))
        .Wait(0.1f)
        .Append(MoveTo(&card, to, 0.15f, Ease::InSine))
        .Join(ScaleTo(&card, 1, 0.15f, Ease::InSine))
        .Then({this, &PrizeCard::Land});
}

void PrizeCard::TurnOver() {
    mFront->SetActive(true);
    mBack->SetActive(false);
}

void PrizeCard::Land() {
    mTextName->GetObject().SetActive(true);
    if (!*mSparkles) return;
    mSparks->SetActive(true);
    AudioManager::PlaySound("qv_sound_openCard");
}

void PrizeCard::Vanish(float delay) { ScaleTo(&GetObject(), 0, 0.2f, Ease::InBack).Delay(delay); }
