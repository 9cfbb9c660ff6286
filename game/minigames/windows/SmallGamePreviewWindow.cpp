// Offers the next small game, and what there is to win.
#include "engine/scene/Tween.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/Dialog.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/timed/TimeLimitedLevelManager.h"

class SmallGamePreviewWindow : public Dialog {
    PART(Label, mTextDesc);
    PART(Text, mTextPrizeNum);
    PART(Object, mButtonPlay);
    PART(Object, mDog);
    PART(Object, mPiece);
    PARTS(Object, mPicList); // by the games' ids

    void OnCreated() override {
        Dialog::OnCreated();
        OnClick(mButtonPlay, {this, &SmallGamePreviewWindow::Play});
        for (Object* const button : mButtonClose) OnClick(button, {this, &SmallGamePreviewWindow::Leave});
    }

    void OnShown() override {
        Dialog::OnShown();
        mDog->SetActive(true);
        mDog->position = {-800, -523};
        MoveXTo(mDog, -190, 0.2f, Ease::OutSine).Delay(0.3f);
        mPiece->SetActive(true);
        mPiece->scale = {0, 0};
        ScaleTo(mPiece, 1, 0.2f, Ease::OutSine).Delay(0.5f);
        Refresh();
    }

    void OnHidden() override {
        CancelCalls();
        HideFigures();
    }

    void HideFigures() {
        for (Object* const figure : {mDog.Get(), mPiece.Get()}) {
            KillTweens(figure);
            figure->SetActive(false);
        }
    }

    void Leave() {
        HideFigures();
        Close();
    }

    void Refresh() {
        const SmallGameManager& games = SmallGameManager::GetInstance();
        mShownInfo = games.GetInfo(games.GetFirstUndone());
        if (!mShownInfo) return;
        mTextTitle->Show("{" + mShownInfo->mNameKey + "}");
        mTextDesc->Show("{" + mShownInfo->mDescKey + "}");
        mTextPrizeNum->text = std::to_string(mShownInfo->mPrizeCoins);
        for (std::size_t i = 0; i < mPicList.size(); ++i) mPicList[i]->SetActive(int(i) == mShownInfo->mGameId);
    }

    void Play() {
        if (!mShownInfo) return;
        SmallGameManager::GetInstance().mCurrentId = mShownInfo->mGameId;
        const bool isTimed = mShownInfo->mKind == SmallGameKind::timeLimitGame;
        if (isTimed) {
            LevelInfo* const level = TimeLimitedLevelManager::GetInstance().GetLevel(mShownInfo->mTimeLimitedIndex);
            if (!level) return;
            CurrentLevel::mLevelInfo = level;
        }
        GetObject().SetActive(false);
        LevelManager::SwitchScene(SceneType::level_Main,
                                  isTimed ? SceneType::level_GamePlay : SceneType::level_SmallGame);
    }

    const SmallGameInfo* mShownInfo = nullptr;
};
COMPONENT(SmallGamePreviewWindow);
