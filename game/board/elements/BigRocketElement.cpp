#include "game/board/elements/BigRocketElement.h"

#include "game/board/records/BoardSpace.h"

COMPONENT(BigRocketElement);

static constexpr float fullCharge = 10;

void BigRocketElement::ShowData() {
    ItemElement::ShowData();
    if (!mSpriteGroup || !mPower) return;
    const bool lies = mData->mDir == EDir::left || mData->mDir == EDir::right;
    mSpriteGroup->position = lies ? Vec2{cellSize, cellSize / 2} : Vec2{cellSize / 2, cellSize};
    mSpriteGroup->rotation = 90 - 90 * float(int(mData->mDir));
    mPower->fill = float(mData->mHitCount) / fullCharge;
}
