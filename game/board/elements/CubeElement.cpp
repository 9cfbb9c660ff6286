// Few cubes have a bell, so it is only made for those.
#include "game/board/elements/CubeElement.h"

COMPONENT(CubeElement);

void CubeElement::ShowData() {
    ItemElement::ShowData();
    const Template* const bell = mData->mHasBell && !mBell ? Template::Get("CubeBell") : nullptr;
    if (!bell || !mSpriteGroup) return;
    mBell = bell->Make(*mSpriteGroup);
    if (mBell) mBell->SetActive(true);
}
