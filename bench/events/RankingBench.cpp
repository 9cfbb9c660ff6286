// Measures a tournament with a thousand players: an answer of the server, and a fling through the list.
#include "engine/layout/ScrollView.h"
#include "engine/picture/Frame.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/texts/LanguageManager.h"
#include "game/app/widgets/AvatarImage.h"
#include "game/events/collect/tournament/Tournament.h"

#include <benchmark/benchmark.h>
#include <fmt/format.h>

namespace {

struct RankingScene {
    RankingScene() {
        Template::LoadAll("game");
        LanguageManager::GetInstance().Load();
        ProgressManager::GetInstance().Load();
        ProgressManager::GetInstance().Reach(3000);
        for (int player = 0; player < 1000; ++player)
            rows.push_back({fmt::format("{:032}", player), "", 1000 - player, 0});
        Merge();
        world.SetCanvasSize({720, 1280});
        window = Template::Get("StarCollectActivityWindow")->Make(world.GetRoot());
        window->SetActive(true);
        world.Tick();
        world.Tick();
    }
    void Merge() {
        TournamentRanking::AllowRequests();
        ranking.RequestRanking();
        ranking.MergeServerRanking(rows);
    }

    World world;
    std::vector<RankField> rows;
    TournamentRanking& ranking = FindEvent<Tournament>("StarCollectActivityManager")->GetRanking();
    Object* window = nullptr;
};

void MergeRanking(benchmark::State& state) {
    RankingScene scene;
    for (auto _ : state) scene.Merge();
}
BENCHMARK(MergeRanking)->Unit(benchmark::kMicrosecond);

void ScrollRanking(benchmark::State& state) {
    RankingScene scene;
    Object* const content = scene.window->GetAll<ScrollView>().front()->GetContent();
    DrawFrame(scene.world.GetRoot(), 720, 1280); // which loads the textures
    for (auto _ : state) {
        content->position.y += 100;
        if (content->GetAnchoredPosition().y > 90000) content->SetAnchoredPosition({0, 0});
        scene.world.Tick();
        DrawFrame(scene.world.GetRoot(), 720, 1280);
    }
    state.counters["rows"] = double(scene.window->GetAll<AvatarImage>().size());
}
BENCHMARK(ScrollRanking)->Unit(benchmark::kMicrosecond);

} // namespace
