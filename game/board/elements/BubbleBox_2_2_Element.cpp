#include "game/board/elements/BubbleBox_2_2_Element.h"

#include "game/board/GamePlay.h"

COMPONENT(BubbleBox_2_2_Element);

static constexpr int emptyLevel = 5;

void BubbleBox_2_2_Element::Refresh() {
    ItemElement::Refresh();
    if (mData && mData->mLevel <= 0) GetObject().Destroy();
}

void BubbleBox_2_2_Element::ShowData() {
    ItemElement::ShowData();
    const int level = mData->mLevel, water = emptyLevel - level;
    if (!mWater || !mHippo || !mSteam) return;
    if (level <= 0) return JumpOut();
    mWater->GetObject().SetActive(water > 0);
    mSteam->SetActive(water > 0);
    const char* const mood = water <= 0 ? "hippo" : level > 2 ? "hippo_happy" : "hippo_scared";
    if (mHippo->picture != mood) PlayHit();
    mHippo->picture = mood;
    if (water > 0) mWater->picture = "bubble_box_water_" + std::to_string(std::min(water, 4));
}

// The hippo jumps towards the middle of the board.
void BubbleBox_2_2_Element::JumpOut() {
    const GamePlay& game = *GamePlay::GetInstance();
    Object& hippo = mHippo->GetObject().CopyLooks(*game.mContent);
    hippo.position = mData->GetLocalPosition() + Vec2{0, 0.2f};
    hippo.Get<Sprite>()->sortingOrder = 3;
    const float side = 2 * mData->mX + 1 < game.mBorder.mMinX + game.mBorder.mMaxX ? 1 : -1;
    JumpTo(&hippo, hippo.position + Vec2{side * 2, -1}, 1.4f, 1, 0.9f, Ease::Linear).Then({&hippo, [&hippo] {
                                                                                               hippo.Destroy();
                                                                                           }});
}
