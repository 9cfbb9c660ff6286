#include "game/levelflow/start/LevelEntry.h"

#include "engine/base/Log.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/app/windows/EventWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/levelflow/gold/GoldLevelEntryWindow.h"
#include "game/levelflow/gold/GoldLevelManager.h"
#include "game/levelflow/start/LevelPreviewWindow.h"

void OpenLevel(LevelInfo& level) {
    PanelHelper::Open("LevelPreviewWindow", [&](Object& window) { window.Get<LevelPreviewWindow>()->SetLevel(level); });
}

static std::string GetGoldWindow() { return SummerDayActivityManager::ForPlayer("GoldLevelEntryWindow_Other"); }

static LevelInfo* FindOpenGold(int levelIndex) {
    GoldLevelManager& golds = GoldLevelManager::GetInstance();
    LevelInfo* const gold = GoldLevelManager::AreOpen() ? golds.GetGoldLevel(levelIndex) : nullptr;
    return gold && golds.IsPrizeOpen(levelIndex) ? gold : nullptr;
}

void OpenLevelOrGold(LevelInfo& level) {
    LevelInfo* const gold = FindOpenGold(level.mIndex);
    if (!gold) return OpenLevel(level);
    PanelHelper::Open(GetGoldWindow(), [&](Object& window) { window.Get<GoldLevelEntryWindow>()->SetLevel(*gold); });
}

LevelInfo* FindCurrentLevel() {
    LevelInfo* const level = ProgressManager::GetInstance().GetLevel(GetReachedLevel());
    if (!level) LogError("关卡数据无效，无法进入");
    return level;
}

void OpenCurrentLevel() {
    if (LevelInfo* const level = FindCurrentLevel()) OpenLevelOrGold(*level);
}

void OpenGoldLevel() {
    if (FindOpenGold(GetReachedLevel())) OpenCurrentLevel();
    else EventWindow::Open(GetGoldWindow(), {PanelHelper::GetInstance(), &OpenCurrentLevel});
}
