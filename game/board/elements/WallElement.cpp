// Where the level began with a part, the joint stays.
#include "game/board/elements/WallElement.h"

#include "engine/Random.h"
#include "engine/Sprite.h"
#include "game/board/GamePlay.h"

static const ComponentType<WallElement> type("WallElement");

void WallElement::ShowData() {
    ItemElement::ShowData();
    const GamePlay& game = *GamePlay::GetInstance();
    const auto& grid = mData->mItemType == EItemType::shelf ? game.mShelfGrid : game.mCementWallGrid;
    if (mLeftObj) mLeftObj->SetActive(grid.Get(mData->mX - 1, mData->mY) > 0);
    if (mDownObj) mDownObj->SetActive(grid.Get(mData->mX, mData->mY - 1) > 0);
    if (mLight) mLight->SetActive(mData->mLevel > 1);
    constexpr int surfaces = 4;
    if (mSurface && mSurface->picture.empty())
        mSurface->picture = "cement_wall_surface_" + std::to_string(LookRandom().Range(1, surfaces + 1));
}
