#include "game/board/elements/BearElement.h"

#include "engine/picture/Sprite.h"
#include "engine/scene/World.h"
#include "game/board/GamePlay.h"

COMPONENT(BearElement);

void BearElement::OnUpdate() {
    ItemElement::OnUpdate();
    if (!mData || !GamePlay::hasLooks) return;
    const float now = GetWorld().GetSeconds();
    if (mNextPlay == 0) mNextPlay = now + LookRandom().Range(7.0f, 11.0f);
    if (now >= mNextPlay && !IsFalling()) Play();
    ShowData();
}

void BearElement::ShowData() {
    const char* const mood = IsFalling() ? "_fall" : GetWorld().GetSeconds() < mWaveEnd ? "_wave" : "";
    const std::string picture = std::string(mData->mSize == 2 ? "bear_big" : "bear_small") + mood;
    if (Sprite* const look = GetLook()) look->picture = picture;
}

void BearElement::Play() {
    mNextPlay = GetWorld().GetSeconds() + 4;
    const CellData* const cell = GamePlay::GetInstance()->GetCell(mData->mX, mData->mY);
    if (cell && cell->mCage > 0) return;
    if (LookRandom().Range(0, 2)) mWaveEnd = GetWorld().GetSeconds() + 1.167f;
    else JumpTo(mSpriteGroup, mSpriteGroup->position, 0.12f, 3, 1.233f, Ease::Linear);
}

void BearElement::PlayClick() {
    if (!GamePlay::hasLooks) return;
    mNextPlay = GetWorld().GetSeconds() + 4;
    mWaveEnd = GetWorld().GetSeconds() + 1.267f;
}
