#include "game/shop/piggy/PiggyBankLvUpWidget.h"

#include "engine/scene/Tween.h"
#include "game/shop/piggy/PiggyBankManager.h"

COMPONENT(PiggyBankLvUpWidget);
COMPONENT(PiggyBankLvUpElement);

void PiggyBankLvUpElement::SetLevel(int index, bool isCurrent) {
    const PiggyBankLevelInfo& level = PiggyBankManager::GetLevels()[std::size_t(index)];
    mBG_Normal->SetActive(!isCurrent);
    mBG_Current->SetActive(isCurrent);
    mTextName->Show(level.IsLevelUp ? "{LvUp}" : level.Price < 0.01f ? "{Free}" : level.Label);
}

void PiggyBankLvUpWidget::Refresh(bool animate) {
    const int current = PiggyBankManager::GetInstance().GetLevelIndex();
    for (int i = 0; i < int(mElementList.size()); ++i) mElementList[std::size_t(i)]->SetLevel(i, i == current);
    const float pageWidth = GetObject().GetSize().x, x = -pageWidth * float(current / 6);
    KillTweens(mContent);
    if (animate) MoveXTo(mContent, x, 0.5f, Ease::OutSine);
    else mContent->position.x = x;
}
