#include "tests/app/AppTest.h"

#include "game/app/native/SelfMaxSDK.h"
#include "game/app/player/AppOpenCountManager.h"
#include "game/app/texts/LanguageManager.h"
#include "game/shop/packs/CommodityManager.h"

#include <nlohmann/json.hpp>

AppTest::AppTest() : AppTest(nlohmann::json::object()) {}

AppTest::AppTest(const nlohmann::json& settings) : platform(world, settings) {
    Store::Get().OpenInMemory();
    DateTime::FollowTicks(noon);
    answers.video = answers.purchase = LocalChoice::yes;
    Object& managers = world.GetRoot().AddChild("managers");
    managers.Add<InitDataManager>();
    managers.Add<LevelManager>();
    LoadManagers();
}

void AppTest::LoadManagers() {
    LanguageManager::GetInstance().Load();
    GameConfigManager::GetInstance().Load();
    AppOpenCountManager::GetInstance().Load();
    CommodityManager::GetInstance().Init();
    ProgressManager::GetInstance().Load();
    PlayerDataManager::GetInstance().Load();
}

void AppTest::StartAdverts() {
    SelfMaxSDK::GetInstance().InitSdk();
    Run(0.1f);
}
