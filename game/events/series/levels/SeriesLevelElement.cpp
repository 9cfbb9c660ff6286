#include "game/events/series/levels/SeriesLevelElement.h"

#include "game/app/widgets/PointerListener.h"
#include "game/events/series/levels/SeriesWindow.h"
#include "game/levelflow/start/LevelEntry.h"

COMPONENT(SeriesLevelElement);

void SeriesLevelElement::OnCreated() {
    for (Image* button : {mBG.Get(), mTreasureBox.Get()})
        OnClick(&button->GetObject(), {this, &SeriesLevelElement::OpenLevelOrBox});
}

void SeriesLevelElement::OpenLevelOrBox() {
    if (mLevel->mUnlocked) OpenLevel(*mLevel);
    else mWindow->ShowPrizeDetail(mLevel->mIndex, mTreasureBox->GetObject());
}

static const char* GetPicture(const LevelInfo& level, int current) {
    if (level.mIndex > current) return "node_locked";
    if (level.mDifficulty == LevelDifficulty::normal)
        return level.mIndex == current ? "node_normal_current" : "node_normal";
    return level.mIndex == current ? "node_hard_current" : "node_hard";
}

void SeriesLevelElement::Show(SeriesWindow& window, SeriesLevels& series, int index) {
    const int current = series.GetCurrentIndex();
    mWindow = &window;
    mLevel = series.GetLevel(index);
    GetObject().SetActive(mLevel);
    if (!mLevel) return;
    const bool hasBox = mLevel->mHasChest && !series.IsPrizeTaken(index);
    mTreasureBox->GetObject().SetActive(hasBox);
    mTreasureBox->picture = window.GetBoxPicture();
    mBG->GetObject().SetActive(!hasBox);
    mBG->picture = GetPicture(*mLevel, current);
    mBG->GetObject().catchesTaps = mLevel->mUnlocked;
    mTextName->text = mLevel->mLevelText;
    mTextName->GetObject().position.y = hasBox ? -18 : 5;
    for (std::size_t i = 0; i < mStarList.size(); ++i) {
        mStar_BG_List[i]->SetActive(index < current);
        mStarList[i]->SetActive(index < current && int(i) < mLevel->mStars);
    }
}
