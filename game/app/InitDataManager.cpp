#include "game/app/InitDataManager.h"

#include "engine/host/Host.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/saving/WrongClock.h"

COMPONENT(InitDataManager);

void InitDataManager::CallLater(float seconds, std::function<void()> call) {
    if (sInstance) CallLater(seconds, sInstance->GetLife(), std::move(call));
}

void InitDataManager::CallLater(float seconds, Mortal::Life life, std::function<void()> call) {
    if (sInstance) sInstance->GetWorld().CallLater(seconds, std::move(life), std::move(call));
}

void InitDataManager::OnStarted() {
    GetWorld().GetScenes().Keep(GetObject());
    GiveBackLives();
    Host& host = Host::GetInstance();
    host.onPause.Add({this, [this] { mLeftOn = DateTime::Now().Date(); }});
    host.onResume.Add({this, [this] {
                           if (DateTime::Now().Date() != mLeftOn) WrongClock::Correct();
                       }});
}

Routine InitDataManager::GiveBackLives() {
    for (;;) {
        PlayerDataManager::GetInstance().RegenerateLives();
        co_await Seconds(1);
    }
}
