#include "game/board/elements/WallElement.h"

#include "engine/base/Random.h"
#include "engine/picture/Sprite.h"
#include "game/board/GamePlay.h"

COMPONENT(WallElement);

void WallElement::ShowData() {
    ItemElement::ShowData();
    const GamePlay& game = *GamePlay::GetInstance();
    const auto& grid = mData->mItemType == EItemType::shelf ? game.mShelfGrid : game.mCementWallGrid;
    const auto isMarked = [&](int x, int y) { return grid.Get(mData->mX + x, mData->mY + y) > 0; };
    if (mLeftObj) mLeftObj->SetActive(isMarked(-1, 0));
    if (mDownObj) mDownObj->SetActive(isMarked(0, -1));
    if (mCorner) mCorner->SetActive(isMarked(-1, 0) && isMarked(0, -1) && isMarked(-1, -1));
    if (mLight) mLight->SetActive(mData->mLevel > 1);
    constexpr int surfaces = 4;
    if (mSurface && mSurface->picture.empty())
        mSurface->picture = "cement_wall_surface_" + std::to_string(LookRandom().Range(1, surfaces + 1));
}
