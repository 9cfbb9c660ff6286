#include "game/levelflow/play/PropElement.h"

#include "game/app/levels/ProgressManager.h"
#include "game/app/player/Prize.h"
#include "game/board/GameStatus.h"

#include <algorithm>

COMPONENT(PropElement);

const PropElement::Tool PropElement::tools[] = {
    {PrizeType::prop_hammer, PropMode::hammer, 9, "GuideWindow_Hammer", "use_hammer"},
    {PrizeType::prop_rocket_cross, PropMode::rocket_cross, 12, "GuideWindow_CrossRocket", "use_cross_rocket"},
    {PrizeType::prop_ferrisWheel, PropMode::ferrisWheel, 16, "GuideWindow_FerrisWheel", "use_ferris_wheel"},
};

template <class Value>
static bool IsAnotherTool(Value chosen, Value own, Value PropElement::Tool::*value) {
    return chosen != own &&
           std::ranges::any_of(PropElement::tools, [&](const auto& tool) { return tool.*value == chosen; });
}

void PropElement::Refresh(const Tool& tool) {
    const int count = *FindCount(tool.prize);
    const bool isLocked = GetReachedLevel() < tool.unlockLevel;
    const PropMode inHand = GameStatus::sCurrent.mPropMode;
    const bool showsCount = !isLocked && inHand == PropMode::none;
    mTextNum->text = showsCount && count > 0 ? std::to_string(count) : "";
    mNumBG_Yellow->SetActive(showsCount && count > 0);
    mNumBG_Red->SetActive(showsCount && count <= 0);
    mSelectEffect->SetActive(inHand == tool.mode);

    mIsLock->SetActive(isLocked);
    mLockBG->SetActive(isLocked);
    mActiveBG->SetActive(!isLocked);
    mIcon->GetObject().SetActive(!isLocked);
    mBG->catchesTaps = !isLocked && !IsAnotherTool(inHand, tool.mode, &Tool::mode) &&
                       mCurCanUseProp != PrizeType::none && !IsAnotherTool(mCurCanUseProp, tool.prize, &Tool::prize);
}
