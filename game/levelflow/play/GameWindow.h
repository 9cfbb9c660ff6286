// The display around the board: the level, its goals, moves, score and stars, and the way out. The tools, the mascot
// and the gift box are components of their own in the same template.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/BaseWindow.h"
#include "game/board/play/overlays/ItemCollectInfo.h"
#include "game/levelflow/play/TargetElement.h"

#include <functional>
#include <string>

struct LevelInfo;

class GameWindow : public BaseWindow {
public:
    static GameWindow* GetInstance() { return sInstance; }

    void BeginLevel(); // another one is on the board
    void ShowLastMovesTip();
    void BlockInput(bool isBlocked) { mBlock->SetActive(isBlocked); }
    void BlockInputFor(float seconds);
    void ShowTools(bool isShown); // and the pause button: they fade
    void AllowPause(bool isAllowed) { mButtonConfig->catchesTaps = isAllowed; }

    Object* GetGoalPanel() const { return mGoalPanel; }

    // False while the board is at work: then neither a tool nor the pause menu may interfere.
    static bool CanUseTools();

    // Of every level that the level editor has. `savePicture` writes what is shown into a file.
    void StartScreenshots(const std::function<bool(const std::string& file)>& savePicture);

    // Where things fly to: points of the canvas. Nothing for a slot that isn't there.
    Vec2 GetTargetScreenPosition(int slot) const;
    static Vec2 GetMovesScreenPosition() {
        return sInstance ? sInstance->mTextMoveNum->GetObject().ToCanvas() : Vec2();
    }
    void PlayTargetCollectEffect(const ItemCollectInfo& info);
    void PlayCollectEffect(Object& parent, Vec2 position);
    static void PulseMovesCounter();

private:
    PART(Object, mTitle);
    PART(Label, mTextLevel);
    PART(Text, mTextLevelName);
    PART(Text, mTextMoveNum);
    PART(Image, mScoreFG);
    PART(Text, mTextScore);
    PART(Text, mTextDifficultyInfo);
    PARTS(Object, mStarList);
    PARTS(TargetElement, mTargetElementList);
    PART(Object, mGoalPanel);
    PART(Object, mMovesTip);
    PART(Object, mTop);
    PART(Object, mBottom);
    PART(Object, mRightBottom);
    PART(Object, mButtonConfig);
    PART(Object, mBlock);
    VALUE(const Template*, mEffect_Collect);

    void OnCreated() override;
    void OnStarted() override;
    void OnUpdate() override;
    void OnHidden() override;

    void RefreshTexts();
    void RefreshScore();
    void RefreshStars();
    void RefreshTargets();
    void HandleBackKey();
    void OnPauseButton();
    Routine TakeScreenshots(std::function<bool(const std::string& file)> savePicture);
    void EndScreenshots();

    static inline Ref<GameWindow> sInstance;

    float mShownFill = 0;
    LevelInfo* mLevelBeforeShots = nullptr;
};
