// What developers read of the strategies that hold for a player.
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "tests/app/WindowTest.h"

TEST_F(WindowTest, DevelopersSeeTheStrategiesOfAPlayer) {
    FeatureAndStrategyManager& manager = world.GetRoot().AddChild("strategies").Add<FeatureAndStrategyManager>();
    Object& panel = *Template::Get("FeatureAndStrategyWidget")->Make(world.GetRoot());
    const auto shows = [&](const std::string& lines) {
        panel.SetActive(false);
        panel.SetActive(true);
        const std::string& text = panel.GetAll<Text>()[0]->text;
        EXPECT_NE(text.find(lines), std::string::npos) << text;
    };
    shows("\r\n\r\n\r\n\r\n用户标签：\r\n当前策略：\r\n当前动态难度策略：0\r\n"); // none
    manager.LoadTemplates();
    manager.CheckNewDay();
    manager.EvaluateStrategies();
    ASSERT_FALSE(manager.GetActiveStrategies().empty());
    shows(fmt::format("\r\n当前策略：{},", manager.GetActiveStrategies()[0]));
}
