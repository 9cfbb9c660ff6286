// He taps, or swipes in one of four directions.
#include "game/minigames/developer/RandomPlayer.h"

#include "engine/Random.h"
#include "engine/World.h"
#include "game/app/PanelHelper.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/physics/Collider.h"
#include "game/minigames/scene/SmallGameRunningManager.h"

static constexpr const char* results[] = {"SmallGameWinWindow", "SmallGameFailWindow"};

static void MoveAnyStick(World& world, Random& random) {
    const Rect screen{{0, 0}, world.GetRoot().GetSize()};
    std::vector<Vec2> sticks;
    for (const Collider* const collider : SmallGameRunningManager::GetInstance()->GetObject().GetAll<Collider>()) {
        const Vec2 point = collider->GetObject().ToCanvas();
        if (collider->GetLayer() == PhysicsLayer::Stick && collider->GetObject().IsShown() && screen.Contains(point))
            sticks.push_back(point);
    }
    if (sticks.empty()) return;
    static constexpr Vec2 swipes[] = {{0, 0}, {60, 0}, {-60, 0}, {0, 60}, {0, -60}};
    const Vec2 from = sticks[std::size_t(random.Range(0, int(sticks.size())))];
    world.GetInput().Press(from);
    world.GetInput().Release(from + swipes[random.Range(0, int(std::size(swipes)))]);
}

PlayedStory PlayStory(World& world, int id, Random& random, float limit) {
    SmallGameManager::GetInstance().mCurrentId = id;
    for (const char* const window : results) PanelHelper::Close(window);
    SmallGameRunningManager::GetInstance()->Restart();
    const float begin = world.GetSeconds();
    for (int wait = 0; world.GetSeconds() - begin < limit; --wait) {
        if (wait == 0) {
            wait = random.Range(20, 100);
            MoveAnyStick(world, random);
        }
        world.Tick();
        for (const char* const window : results)
            if (PanelHelper::IsShown(window)) return {window, world.GetSeconds() - begin};
    }
    return {"none", limit};
}
