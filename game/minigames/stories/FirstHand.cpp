// <FirstHand position="X Y"/> points at the first stick to move, until the player has moved one in this story. With
// mPull="X Y" it shows where to pull a stick that a tap doesn't move.
#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"
#include "game/app/Stored.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/scene/SmallGameRunningManager.h"

class FirstHand : public Component {
    PART(Object, mHand);
    VALUE(Vec2, mPull, Vec2());

    void OnStarted() override {
        if (mPull != Vec2()) Sequence(this).Append(MoveTo(mHand, mPull, 0.8f, Ease::OutSine)).Wait(0.4f).Loop();
    }

    void OnUpdate() override {
        if (SmallGameRunningManager::IsCameraIntro()) return;
        const int story = SmallGameManager::GetInstance().mCurrentId;
        if (SmallGameRunningManager::IsBusy() > 0 && !mHelped.Contains(story)) mHelped.Add(story);
        mHand->SetActive(!mHelped.Contains(story));
        if (!mHand->IsActive()) GetObject().SetActive(false);
    }

    Stored<stored::Numbers> mHelped{"stories_helped"};
};
COMPONENT(FirstHand);
