// Outside editor mode, the buttons of this window do nothing.
#include "game/editor/debugging/EditorAssistWindow.h"

#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/app/windows/WindowMotion.h"
#include "game/editor/debugging/DebuggingActions.h"
#include "game/editor/panel/EditorNumber.h"

COMPONENT(EditorAssistWindow);

// The button on the home screen that opens this window. Players never see it.
class EditorAssistButton : public Component {
    void OnStarted() override {
        GetObject().SetActive(EditorModeSwitch::IsEditorMode);
        OnClick(&GetObject(), {this, [] { PanelHelper::Open("EditorAssistWindow"); }});
    }
};
COMPONENT(EditorAssistButton);

static void AddGold() {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    players.GetPlayerData().Gold.Restore(9999);
    players.SetPlayerData(players.GetPlayerData());
}

static void OpenLevels() {
    ProgressManager::GetInstance().UnlockAllLevels();
    PlayerDataManager::GetInstance().mAc_Refresh();
}

void EditorAssistWindow::OnCreated() {
    OnClick(mButtonClose,
            {this, [this] {
                 CommonHelper::PopOutWindow(mUI, mBG, {this, [] { PanelHelper::Close("EditorAssistWindow"); }});
             }});
    if (!EditorModeSwitch::IsEditorMode) return;
    OnClick(mButtonEditor, {this, [] {
                                PanelHelper::Close("EditorAssistWindow");
                                LevelManager::SwitchScene(SceneType::level_Main, SceneType::level_Editor);
                            }});
    OnClick(mButtonAddGold, {this, AddGold});
    OnClick(mButtonLevelOpen, {this, OpenLevels});
    OnClick(mButtonDataClear, {this, DebuggingActions::AskToDeleteData});
    EditorNumber::OnEnded(mInputField_Pos, this, [this](int level) {
        mInputField_Pos->text = std::to_string(level);
        DebuggingActions::FocusMap(level);
    });
}

void EditorAssistWindow::OnShown() { CommonHelper::PopInWindow(mUI, mBG); }
