#include "game/levelflow/play/TargetElement.h"

#include "engine/scene/Tween.h"
#include "game/board/GamePlay.h"
#include "game/board/elements/ElementTemplates.h"

COMPONENT(TargetElement);

// Whether a goal gets its tick. Bubbles and grass may come back as long as their machines stand, and gold only counts
// up.
static bool IsReached(const LevelTarget& target) {
    const GamePlay* const game = GamePlay::GetInstance();
    if (target.mArrived < target.mRequired) return false;
    switch (target.mItemType) {
        case EItemType::gold_element: return false;
        case EItemType::bubble: return !game || game->IsTargetMet(EItemType::bubbleBox_2_2);
        case EItemType::grass: return !game || game->IsTargetMet(EItemType::grass_generator);
        default: return true;
    }
}

void TargetElement::SetTarget(const LevelTarget& target) {
    mIcon->picture = GetTargetSpriteName(target);
    const bool isDone = IsReached(target), isGold = target.mItemType == EItemType::gold_element;
    const int left = target.mRequired - target.mArrived;
    mTextNum->text = isDone ? "" : std::to_string(isGold ? left : std::max(left, 0));
    mTick->SetActive(isDone);
    if (target.mArrived > mShown) Jump();
    mShown = target.mArrived;
}

// Lets the icon jump when something is counted. Crates, ice and others don't fly there, so this alone tells where they
// went.
void TargetElement::Jump() {
    KillTweens(mIcon);
    mIcon->GetObject().scale = {1, 1};
    Sequence(mIcon).Append(ScaleTo(mIcon, 1.3f, 0.08f, Ease::OutSine)).Append(ScaleTo(mIcon, 1, 0.2f, Ease::OutBack));
}
