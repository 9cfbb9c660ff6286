#include "game/board/elements/TimeBombElement.h"

#include "game/board/records/ItemPictures.h"

COMPONENT(TimeBombElement);

void TimeBombElement::ShowData() {
    ItemElement::ShowData();
    if (!mTextNum) return;
    mTextNum->text = std::to_string(mData->mTimer);
    mTextNum->color = GetColorOfType(mData->mColor);
    if (mData->mTimer <= 3 && !mCount->IsPlaying("hurry")) mCount->Play("hurry");
}
