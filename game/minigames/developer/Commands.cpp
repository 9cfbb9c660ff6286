// Script commands for the small games.
#include "engine/base/Random.h"
#include "engine/device/Store.h"
#include "engine/scene/World.h"
#include "game/app/developer/GameCommand.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/loading/LevelManager.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/developer/RandomPlayer.h"
#include "game/minigames/scene/SmallGameRunningManager.h"
#include "game/minigames/timed/TimeLimitedLevelManager.h"

#include <cstdlib>

using Words = DriverCommand::Words;

static std::string StartSmallGame(World& world, const Words& words) {
    SmallGameManager& games = SmallGameManager::GetInstance();
    const SmallGameInfo* const game = games.GetInfo(std::atoi(words[0].c_str()));
    if (!game) return "there is no game " + words[0];
    games.UpdateUnlocked();
    games.mCurrentId = game->mGameId;
    const bool isTimed = game->mKind == SmallGameKind::timeLimitGame;
    CurrentLevel::mLevelInfo =
        isTimed ? TimeLimitedLevelManager::GetInstance().GetLevel(game->mTimeLimitedIndex) : nullptr;
    LevelManager::SetToScene(isTimed ? SceneType::level_GamePlay : SceneType::level_SmallGame);
    world.GetScenes().Load(isTimed ? "GameScene" : "SmallGameScene");
    return "";
}

static std::string ExpectWaiting(World&, const Words& words) {
    const std::string ids = Store::Get().GetString("qv_KeyUnDone_SmallGameManager");
    return (ids.empty() ? "none" : ids) == words[0] ? "" : "these wait: " + ids;
}

static std::string ExpectScene(World&, const Words& words) {
    const std::string shown = GetTemplateName(LevelManager::GetToScene());
    return shown == words[0] ? "" : "this is " + shown;
}

static std::string PlayStories(World& world, const Words& words) {
    if (!SmallGameRunningManager::GetInstance()) return "there is no scene of small games";
    for (int id = 0; id < 3; ++id) {
        std::map<std::string, int> endings;
        float longest = 0;
        for (int player = std::atoi(words[0].c_str()); player > 0; --player) {
            Random random{std::uint64_t(player)};
            const PlayedStory story = PlayStory(world, id, random);
            ++endings[story.window];
            longest = std::max(longest, story.seconds);
        }
        fmt::print("story {}:", id);
        for (const auto& [window, count] : endings) fmt::print(" {} {},", count, window);
        fmt::print(" the longest took {:.0f} s\n", longest);
    }
    return "";
}

static const GameCommand smallGames[] = {
    {"smallgame", "ID", "starts a small game", &StartSmallGame},
    {"waiting", "IDS", "ends unless these games wait, or none", &ExpectWaiting},
    {"scene", "NAME", "ends unless this scene is shown", &ExpectScene},
    {"stories", "N", "plays small games N times at random", &PlayStories},
};
