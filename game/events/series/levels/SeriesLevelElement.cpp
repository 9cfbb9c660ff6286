// What a tap on it leads to.
#include "game/events/series/levels/SeriesLevelElement.h"

#include "game/app/PointerListener.h"
#include "game/events/series/levels/SeriesWindow.h"
#include "game/map/LevelEntry.h"

static const ComponentType<SeriesLevelElement> type("SeriesLevelElement");

void SeriesLevelElement::OnCreated() {
    OnClick(&mBG->GetObject(), {this, [this] {
                                    if (!mLevel) return;
                                    if (mLevel->mUnlocked) OpenLevel(*mLevel);
                                    else if (mTreasureBox->IsActive()) mWindow->ShowPrizeDetail(mLevel->mIndex);
                                }});
}

void SeriesLevelElement::Show(SeriesWindow& window, SeriesLevels& series, int index) {
    mWindow = &window;
    mLevel = series.GetLevel(index);
    GetObject().SetActive(mLevel);
    if (!mLevel) return;
    const bool isNext = index == series.GetCurrentIndex();
    mBG->picture = isNext ? "round_orange" : mLevel->mUnlocked ? "round_green" : "round_gray";
    mTextName->text = mLevel->mLevelText;
    mTreasureBox->SetActive(mLevel->mHasChest && !series.IsPrizeTaken(index));
    for (std::size_t i = 0; i < mStarList.size(); ++i) mStarList[i]->SetActive(int(i) < mLevel->mStars);
}
