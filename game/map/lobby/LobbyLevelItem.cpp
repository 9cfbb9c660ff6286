#include "game/map/lobby/LobbyLevelItem.h"

#include "game/app/levels/ProgressManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/map/lobby/SmallLevelSelectWindow.h"

COMPONENT(LobbyLevelItem);

void LobbyLevelItem::OnStarted() {
    OnClick(mBG, {this, [this] { SmallLevelSelectWindow::SelectLevel(*mLevel); }});
}

void LobbyLevelItem::Setup(const LevelInfo& level) {
    mLevel = &level;
    const bool isCurrent = ProgressManager::GetInstance().IsCurrent(level);
    mText->text = level.mUnlocked ? level.mLevelText : "";
    mBG->catchesTaps = level.mUnlocked;
    mLock->SetActive(!level.mUnlocked);
    mCurrent->SetActive(level.mUnlocked && isCurrent);
    mNormal->SetActive(level.mUnlocked && !isCurrent);
    ShowStars(level.mStars);
}

void LobbyLevelItem::ShowStars(int count) {
    for (int i = 0; i < int(mStarList.size()); ++i) mStarList[std::size_t(i)]->SetActive(i < count);
}
