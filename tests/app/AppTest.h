// A game without scenes for tests of managers: an empty store, a clock that only ticks move, and a platform whose
// answers the test sets.
#pragma once

#include "engine/base/DateTime.h"
#include "engine/device/Store.h"
#include "engine/scene/World.h"
#include "game/app/GameConfigManager.h"
#include "game/app/InitDataManager.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/platform/local/LocalPlatform.h"

#include <gtest/gtest.h>

class AppTest : public testing::Test {
protected:
    AppTest();
    explicit AppTest(const nlohmann::json& settings); // of the platform, see assets/platform/LocalPlatform.json

    void LoadManagers(); // what a start of the game does; again for a restart
    void StartAdverts(); // from now on there are videos to watch
    static void Reach(int level) { ProgressManager::GetInstance().Reach(level); } // all before it are won
    void Run(float seconds) {
        for (std::int64_t ticks = World::ToTicks(seconds); ticks > 0; --ticks) world.Tick();
    }
    void Wait(std::int64_t seconds) { DateTime::SetNow(DateTime::Now().AddSeconds(seconds)); } // without ticks
    static void SetTime(std::string_view text) { DateTime::SetNow(*DateTime::Parse(text)); }

    const DateTime noon = DateTime::From({2026, 1, 1, 12});
    World world;
    LocalPlatform platform;
    LocalAnswers& answers = platform.GetAnswers();
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    PlayerData& player = players.GetPlayerData();
};
