#include "game/map/level/LevelPoint.h"

#include "game/app/decor/Seasons.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/widgets/Tint.h"
#include "game/levelflow/start/LevelEntry.h"
#include "game/map/home/TelescopicStrip.h"
#include "game/map/level/MapBlocks.h"

COMPONENT(LevelPoint);

int LevelPoint::GetShownLevel() {
    return CurrentLevel::mMapFromLevel != CurrentLevel::mMapToLevel ? CurrentLevel::mMapFromLevel : GetReachedLevel();
}

void LevelPoint::OnCreated() {
    for (Object* const button : {&mBG->GetObject(), mTreasureBox.Get()})
        ::OnClick(button, {this, &LevelPoint::OnClick});
}

void LevelPoint::OnClick() {
    if (mTreasureBox->IsActive()) return OpenLevelOrGold(*mLevel);
    OpenLevel(*mLevel);
    TelescopicStrip::Close();
}

void LevelPoint::SetNumber(int mapNumber) {
    const int index = mapNumber - MapBlocks::ID_Offset;
    mLevel = ProgressManager::GetInstance().GetLevel(index);
    GetObject().SetActive(index >= 0);
    RefreshLook();
    RefreshStars();
}

static const char* GetPicture(LevelDifficulty difficulty, bool isCurrent) {
    static constexpr const char* pictures[][2] = {{"node_normal", "node_normal_current"},
                                                  {"node_hard", "node_hard_current"},
                                                  {"node_very_hard", "node_very_hard_current"}};
    return pictures[int(difficulty)][isCurrent];
}

// At Halloween the number stands below the face of a pumpkin.
void LevelPoint::PlaceNumber() {
    const bool isHalloween = Seasons::IsOn(Season::halloween);
    mTextName->outlineColor =
        isHalloween ? CommonHelper::ColorFromRgb(182, 68, 31) : CommonHelper::ColorFromRgb(34, 97, 149);
    mTextName->GetObject().position.y = isHalloween ? -30.f : 6.f;
}

void LevelPoint::RefreshLook() {
    PlaceNumber();
    const int current = GetReachedLevel();
    const bool isLocked = !mLevel || mLevel->mIndex > GetShownLevel();
    mTextName->text = mLevel ? mLevel->mLevelText : "";
    mBG->picture = isLocked ? "node_locked" : GetPicture(mLevel->mDifficulty, mLevel->mIndex == current);
    mBG->GetObject().catchesTaps = mTreasureBox->catchesTaps = !isLocked;
    const int prizeLevel = PlayerDataManager::GetInstance().GetPlayerData().ProgressPrizeLevel;
    mTreasureBox->SetActive(mLevel && mLevel->mHasChest && prizeLevel < mLevel->mIndex);
    mBG->GetObject().SetActive(!mTreasureBox->IsActive());
}

void LevelPoint::RefreshStars() {
    const int current = GetReachedLevel();
    const bool isLocked = !mLevel || mLevel->mIndex > GetShownLevel();
    for (std::size_t i = 0; i < mStarList.size(); ++i) {
        mStarList[i]->SetActive(!isLocked && int(i) < mLevel->mStars);
        mStar_BG_List[i]->SetActive(!isLocked && mLevel->mIndex != current);
    }
}
