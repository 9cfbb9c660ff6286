#include "game/minigames/developer/RandomPlayer.h"

#include "engine/base/Random.h"
#include "engine/scene/World.h"
#include "game/app/windows/PanelHelper.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/physics/Collider.h"
#include "game/minigames/scene/SmallGameRunningManager.h"
#include "game/minigames/sticks/StickControl.h"

static constexpr const char* results[] = {"SmallGameWinWindow", "SmallGameFailWindow"};

static void MoveAnyStick(World& world, Random& random) {
    const Rect screen{{0, 0}, world.GetRoot().GetSize()};
    std::vector<const Collider*> sticks;
    for (const Collider* const collider : SmallGameRunningManager::GetInstance()->GetObject().GetAll<Collider>()) {
        const Object& object = collider->GetObject();
        if (collider->GetLayer() == PhysicsLayer::Stick && object.IsShown() && screen.Contains(object.ToCanvas()))
            sticks.push_back(collider);
    }
    if (sticks.empty()) return;
    const Object& stick = sticks[std::size_t(random.Range(0, int(sticks.size())))]->GetObject();
    const Vec2 finger = stick.ToCanvas({stick.GetSize().x * random.Range(-0.45f, 0.45f), 0});
    const StickControl* const pulled = stick.GetAbove<StickControl>();
    world.GetInput().Press(finger);
    world.GetInput().Release(finger + (pulled ? pulled->GetPointDir() * 60 : Vec2{}));
}

PlayedStory PlayStory(World& world, int id, Random& random, float limit) {
    SmallGameManager::GetInstance().mCurrentId = id;
    for (const char* const window : results) PanelHelper::Close(window);
    SmallGameRunningManager::GetInstance()->Restart();
    const float begin = world.GetSeconds();
    for (int wait = 42; world.GetSeconds() - begin < limit; --wait) {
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
