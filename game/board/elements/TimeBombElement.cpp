#include "game/board/elements/TimeBombElement.h"

#include "game/board/records/ItemTraits.h"

COMPONENT(TimeBombElement);

static Color GetColorOfType(EColorType bomb) {
    static constexpr Color colors[] = {
        {209 / 255.f, 151 / 255.f, 13 / 255.f}, {251 / 255.f, 80 / 255.f, 42 / 255.f},
        {36 / 255.f, 133 / 255.f, 217 / 255.f}, {20 / 255.f, 195 / 255.f, 45 / 255.f},
        {167 / 255.f, 37 / 255.f, 196 / 255.f}, {213 / 255.f, 97 / 255.f, 4 / 255.f},
    };
    return IsRealColor(bomb) ? colors[int(bomb) - 1] : Color();
}

void TimeBombElement::ShowData() {
    ItemElement::ShowData();
    if (!mTextNum) return;
    mTextNum->text = std::to_string(mData->mTimer);
    mTextNum->color = GetColorOfType(mData->mColor);
    if (mData->mTimer <= 3 && !mCount->IsPlaying("hurry")) mCount->Play("hurry");
}
