// Where a start leads to, and that whatever a player has done is there after the next one.
#include "game/app/boot/LoadScene.h"

#include "engine/scene/Template.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/widgets/PointerListener.h"
#include "game/platform/local/LocalServer.h"
#include "tests/app/AppTest.h"
#include "tests/platform/RecordingPlugin.h"

#include <nlohmann/json.hpp>

namespace {

class LoadSceneTest : public AppTest {
protected:
    LoadSceneTest() : LoadSceneTest(nlohmann::json::object()) {}
    explicit LoadSceneTest(const nlohmann::json& parameters)
        : AppTest({{"socialUser", {{"id", "123"}, {"name", "Ann"}}}, {"parameters", parameters}}) {
        Template::LoadAll("game");
        world.SetCanvasSize({1080, 1280});
    }
    ~LoadSceneTest() override {
        CurrentLevel::mLevelInfo = nullptr;
        LoadScene::mEnterFirstLvWhileZero = true;
    }

    void Start() {
        world.GetScenes().Load("LoadScene");
        Run(0.1f);
    }
    bool IsIn(const char* scene) { return world.GetScenes().Get(scene); }
};

} // namespace

TEST_F(LoadSceneTest, LeadsANewPlayerIntoTheFirstLevel) {
    Start();
    EXPECT_FLOAT_EQ(world.GetScenes().Get("LoadScene")->Find("background")->scale.x, 1.125f);
    Run(2.9f);
    EXPECT_TRUE(IsIn("LoadScene"));
    Run(0.1f);
    EXPECT_TRUE(IsIn("GameScene"));
    EXPECT_FALSE(IsIn("LoadScene"));
    EXPECT_EQ(CurrentLevel::mLevelInfo, ProgressManager::GetInstance().GetLevel(0));
    EXPECT_EQ(LevelManager::GetToScene(), SceneType::level_GamePlay);
    EXPECT_EQ(Store::Get().GetInt("1_loadsuc_enter_lv"), 1);
}

TEST_F(LoadSceneTest, WaitsForTheAdverts) {
    RecordingPlugin plugin;
    answers.delay = 1;
    Start();
    Run(0.8f);
    EXPECT_EQ(plugin.TakeCalls(), std::vector<std::string>{});
    Run(0.2f);
    EXPECT_EQ(plugin.TakeCalls().front(), "InitSDK");
}

class PrivacyTest : public LoadSceneTest {
protected:
    PrivacyTest() : LoadSceneTest({{"privacy_policy", "https://example.com/privacy"}}) {}
};

TEST_F(PrivacyTest, NothingBeginsBeforeTheFirstAnswer) {
    Start();
    Run(4);
    ASSERT_TRUE(IsIn("LoadScene"));
    world.GetRoot().GetAll<PointerListener>().back()->onClick(nullptr); // "Accept"
    Run(4);
    EXPECT_TRUE(IsIn("GameScene"));
    Start();
    Run(4);
    EXPECT_FALSE(IsIn("LoadScene"));
}

TEST_F(LoadSceneTest, AsksTheServerAtEachStart) {
    LocalServer server;
    Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
    Start();
    Run(4);
    server.data["players"]["123"]["GoldCount"] = 700; // by another phone
    Start();
    Run(4);
    EXPECT_EQ(player.Gold, 700);
}

TEST_F(LoadSceneTest, LeadsEverybodyElseToTheMap) {
    ProgressManager::GetInstance().SetStars(0, 1);
    Start();
    Run(3);
    EXPECT_TRUE(IsIn("MapScene"));
    EXPECT_EQ(CurrentLevel::mMapToLevel, 1);
}
