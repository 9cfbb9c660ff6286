// These components decide when a story is won or lost. They look every tick, and the first result ends the story.
#include "engine/scene/Routine.h"
#include "game/app/sound/AudioManager.h"
#include "game/minigames/scene/SmallGameRunningManager.h"
#include "game/minigames/stories/ActorDefault.h"
#include "game/minigames/stories/ActorDog.h"
#include "game/minigames/stories/StoryBase.h"
#include "game/minigames/stories/Story_2_Dog.h"

static void Scream() { AudioManager::PlaySound("small_game_scream"); }

// The dog has to reach the rabbit.
class Story_0_WinTest : public Component {
    PART(ActorDog, mActorDog);
    PART(ActorDefault, mActorRabbit);

    void OnStarted() override {
        CallLater(1, {this, Scream});
        Check();
    }

    Routine Check() {
        while (!mActorDog->IsArrived()) co_await NextTick;
        if (!SmallGameRunningManager::OpenResult("SmallGameWinWindow")) co_return;
        mActorDog->PlayHappy();
        mActorRabbit->PlayHappy();
    }
};

// The fire has to go out.
class Story_1_WinTest : public Component {
    PART(Object, mFire);
    PART(ActorDefault, mActor);

    void OnStarted() override { Check(); }

    Routine Check() {
        while (mFire && mFire->IsActive()) co_await NextTick;
        if (!SmallGameRunningManager::OpenResult("SmallGameWinWindow")) co_return;
        mActor->PlayHappy();
    }
};

// The dog has to reach the top of the tower.
class Story_2_WinTest : public StoryBase {
    PART(Story_2_Dog, mActorDog);
    PART(ActorDefault, mActorRabbit);

    void OnStarted() override {
        CallLater(1, {this, Scream});
        Check();
    }

    Routine Check() {
        while (!mActorDog->IsArrived() && !mIsFail) co_await NextTick;
        if (!mActorDog->IsArrived()) {
            SmallGameRunningManager::OpenResult("SmallGameFailWindow");
            co_return;
        }
        if (!SmallGameRunningManager::OpenResult("SmallGameWinWindow")) co_return;
        mActorDog->PlayHappy();
        mActorRabbit->PlayHappy();
    }
};

COMPONENT(Story_0_WinTest);
COMPONENT(Story_1_WinTest);
COMPONENT(Story_2_WinTest);
