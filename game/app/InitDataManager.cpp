#include "game/app/InitDataManager.h"

#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/player/PlayerDataManager.h"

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
}

Routine InitDataManager::GiveBackLives() {
    for (;;) {
        PlayerDataManager::GetInstance().RegenerateLives();
        co_await Seconds(1);
    }
}
