// Measures how a player at level 3,000 comes home and scrolls all the way down to the first level.
#include "engine/layout/ScrollView.h"
#include "engine/picture/Frame.h"
#include "engine/render/RecordingRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/texts/LanguageManager.h"

#include <benchmark/benchmark.h>

namespace {

struct HomeScene {
    HomeScene() {
        Template::LoadAll("game");
        LanguageManager::GetInstance().Load();
        ProgressManager::GetInstance().Load();
        ProgressManager::GetInstance().Reach(3000);
        CurrentLevel::StandOnMap(3000);
        world.SetCanvasSize({720, 1280});
        world.GetScenes().Load("MapScene");
        world.Tick();
        world.Tick();
        DrawFrame(world.GetRoot(), 720, 1280);
    }
    World world;
};

void ComeHome(benchmark::State& state) {
    for (auto _ : state) HomeScene();
}
BENCHMARK(ComeHome)->Unit(benchmark::kMillisecond);

// A fling moves it by some 100 units a frame.
void ScrollMap(benchmark::State& state) {
    HomeScene home;
    Object* const content = home.world.GetRoot().GetAll<ScrollView>().front()->GetContent();
    for (auto _ : state) {
        content->position.y += 100;
        if (content->GetAnchoredPosition().y > 380000) content->SetAnchoredPosition({0, 0});
        home.world.Tick();
        DrawFrame(home.world.GetRoot(), 720, 1280);
    }
    const auto& textures = dynamic_cast<const RecordingRenderer&>(Renderer::GetInstance()).textures;
    double bytes = 0;
    for (const auto& [id, pixels] : textures) bytes += 4.0 * pixels.width * pixels.height;
    state.counters["MB of textures"] = bytes / 1e6;
}
BENCHMARK(ScrollMap)->Unit(benchmark::kMicrosecond);

} // namespace
