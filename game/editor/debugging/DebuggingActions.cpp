#include "game/editor/debugging/DebuggingActions.h"

#include "engine/device/Store.h"
#include "game/app/GameLog.h"
#include "game/app/dialogs/InfoTipWindow.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/windows/PanelHelper.h"

#include <algorithm>

void DebuggingActions::FocusMap(int level) {
    const int index = std::clamp(level, 1, ProgressManager::LevelCount) - 1;
    CurrentLevel::StandOnMap(index);
    PlayerDataManager::GetInstance().mAc_Refresh();
}

static void DeleteData() {
    Store::Get().DeleteAll();
    GameLog::Log("删 除 数 据");
}

void DebuggingActions::AskToDeleteData() {
    PanelHelper::Open("InfoTipWindow", [](Object& object) {
        auto* const window = object.Get<InfoTipWindow>();
        window->Show(TipKind::two_button, {window, DeleteData}, {}, "Tips", "删除所有进度和数据？此操作无法撤销。",
                     "OK", "Cancel");
    });
}
