// Which window comes before a level.
#include "game/map/LevelEntry.h"

#include "engine/Log.h"
#include "game/app/Label.h"
#include "game/app/PanelHelper.h"
#include "game/app/ProgressManager.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/board/LevelFiles.h"
#include "game/levelflow/LevelPreviewWindow.h"

bool CanPlay(const LevelInfo& level) { return LevelFiles::Has(level.ChooseLevelFile()); }

void OpenLevel(LevelInfo& level) {
    if (!CanPlay(level)) {
        if (const auto text = Localize("{MoreLevelsSoon}")) SimpleInfoTipWindow::Open(*text);
        return;
    }
    PanelHelper::Open("LevelPreviewWindow",
                      [&](Object& window) { window.Get<LevelPreviewWindow>()->SetLevel(level); });
}

void OpenLevelOrGold(LevelInfo& level) { OpenLevel(level); }

void OpenCurrentLevel() {
    ProgressManager& progress = ProgressManager::GetInstance();
    if (LevelInfo* const level = progress.GetLevel(progress.mCurrentLevel)) OpenLevelOrGold(*level);
    else LogError("关卡数据无效，无法进入");
}
