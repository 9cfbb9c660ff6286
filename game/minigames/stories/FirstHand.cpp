// <FirstHand position="X Y"/> points at the stick to begin with, until the player has moved one in this story.
#include "engine/Part.h"
#include "game/app/Stored.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/scene/SmallGameRunningManager.h"

class FirstHand : public Component {
    PART(Object, mHand);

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
