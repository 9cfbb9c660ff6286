#include "game/daily/sign/SevenDayPrizeElement.h"

#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
#include "game/daily/sign/SevenDayPrize.h"

#include <fmt/format.h>

COMPONENT(SevenDayPrizeElement);

void SevenDayPrizeElement::Show(int today, bool isClaimed) {
    StopRoutines();
    const std::vector<RewardItem> lines = ListPrize(SevenDayPrize::Prizes[mDay]);
    for (std::size_t i = 0; i < mTextNum.size(); ++i) { // half an hour isn't a number of things
        const bool isTime = lines[i].PrizeType == PrizeType::live_Infinite;
        mTextNum[i]->text = (isTime ? "" : "×") + lines[i].CountText;
    }
    mTextDay->Show(fmt::format("{{SevenDayPrize_Day_{}}}", *mDay));
    mCard->picture = isClaimed ? "card_green" : "card_blue";
    mTick->SetActive(isClaimed);
    mEffect_Open->SetActive(false);
    GetObject().scale = {1, 1};
    if (mDay == today) OpenToday();
}

Routine SevenDayPrizeElement::OpenToday() {
    GetObject().SetIndex(int(GetObject().GetParent()->GetChildren().size()) - 1); // over its neighbours
    co_await Seconds(0.5f);
    mCard->picture = "card_orange";
    mEffect_Open->SetActive(true);
    AudioManager::PlaySound("qv_sound_sign");
    Sequence(&GetObject())
        .Append(ScaleTo(&GetObject(), 1.12f, 0.12f, Ease::OutSine))
        .Append(ScaleTo(&GetObject(), 1, 0.2f, Ease::OutBack));
    co_await Seconds(1);
    mTextDay->Show("{SevenDayPrize_Today}");
}
