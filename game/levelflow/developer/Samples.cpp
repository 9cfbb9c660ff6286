// Fills the windows around a level, and those that teach, for developers who open them by a script.
#include "engine/scene/Object.h"
#include "game/app/developer/WindowSample.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/levelflow/play/QuitConfirmWindow.h"
#include "game/levelflow/start/LevelPreviewWindow.h"

static const WindowSample preview("LevelPreviewWindow", [](Object& window) {
    ProgressManager& progress = ProgressManager::GetInstance();
    if (LevelInfo* const level = progress.GetLevel(progress.mCurrentLevel))
        window.Get<LevelPreviewWindow>()->SetLevel(*level);
});

static const WindowSample quit("QuitConfirmWindow", [](Object& window) {
    window.Get<QuitConfirmWindow>()->SetQuitAction({&window, [] { PanelHelper::Open("ReplayWindow"); }});
});

// Lets the lesson be about a group that can be tapped, whatever level is played.
static void TeachAboutGroup(Object&) {
    if (!GamePlay::GetInstance()) return;
    GamePlay& game = *GamePlay::GetInstance();
    game.UpdateGroups(false);
    std::vector<CellPos>& cells = GamePlay::mGameStatus.mGuideCells;
    cells.clear();
    for (const ItemData* const cube : game.GetElementsOfKind(EItemType::cube, false, false, false)) {
        const std::vector<int>* const group = game.GetGroupOf(cube->mIndex);
        if (!group || group->size() <= cells.size()) continue;
        cells.clear();
        for (const int index : *group) cells.push_back({game.GetItemData(index)->mX, game.GetItemData(index)->mY});
    }
}
static const WindowSample lessons[] = {{"Guide_1_Window", TeachAboutGroup},    {"Guide_2_Window", TeachAboutGroup},
                                       {"Guide_3_Window", TeachAboutGroup},    {"Guide_4_Window", TeachAboutGroup},
                                       {"Guide_5_Window", TeachAboutGroup},    {"GuideWindow_Balloon", TeachAboutGroup},
                                       {"GuideWindow_Bubble", TeachAboutGroup}};
