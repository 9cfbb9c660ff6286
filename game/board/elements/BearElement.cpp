// Its idle play. It rests while it sits in a cage.
#include "game/board/elements/BearElement.h"

#include "engine/picture/Sprite.h"
#include "engine/scene/World.h"
#include "game/board/GamePlay.h"

COMPONENT(BearElement);

void BearElement::OnUpdate() {
    ItemElement::OnUpdate();
    if (!mData || !GamePlay::hasLooks) return;
    const float now = GetWorld().GetSeconds();
    if (mNextWave == 0) mNextWave = now + LookRandom().Range(7.0f, 11.0f);
    if (now >= mNextWave) Wave();
    ShowData();
}

void BearElement::ShowData() {
    const char* const mood = IsFalling() ? "_fall" : GetWorld().GetSeconds() < mWaveEnd ? "_wave" : "";
    const std::string picture = std::string(mData->mSize == 2 ? "bear_big" : "bear_small") + mood;
    if (Sprite* const look = GetLook()) look->picture = picture;
}

void BearElement::Wave() {
    const float now = GetWorld().GetSeconds();
    mNextWave = now + 4;
    const CellData* const cell = GamePlay::GetInstance()->GetCell(mData->mX, mData->mY);
    if (IsFalling() || (cell && cell->mCage > 0)) return;
    mWaveEnd = now + 1.1f;
    JumpTo(mSpriteGroup, mSpriteGroup->position, 0.08f, 2, 0.5f);
}

void BearElement::PlayClick() {
    ItemElement::PlayClick();
    if (GamePlay::hasLooks) Wave();
}
