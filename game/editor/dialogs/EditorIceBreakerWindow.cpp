#include "game/editor/dialogs/EditorIceBreakerWindow.h"

#include "game/app/GameLog.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/editor/panel/EditorNumber.h"

#include <algorithm>

COMPONENT(EditorIceBreakerWindow);

static LevelFileCell& GetMachine(CellPos cell) { return *LevelEditorManager::GetInstance()->GetCell(cell.mX, cell.mY); }

void EditorIceBreakerWindow::Open(CellPos machine) {
    GameLog::Log("编辑物品：碎冰机");
    PanelHelper::Open("EditorIceBreakerWindow",
                      [=](Object& window) { window.Get<EditorIceBreakerWindow>()->SetCell(machine); });
}

void EditorIceBreakerWindow::SetCell(CellPos cell) {
    mCell = cell;
    mInputField_HP->text = std::to_string(GetMachine(cell).mLevel);
}

void EditorIceBreakerWindow::OnStarted() {
    EditorNumber::OnEnded(mInputField_HP, this, [this](int level) {
        GetMachine(mCell).mLevel = std::uint8_t(std::clamp(level, 1, 99));
        SetCell(mCell);
    });
    OnClick(mButtonConfirm, {this, [this] {
                                 PanelHelper::Close("EditorIceBreakerWindow");
                                 LevelEditorManager& editor = *LevelEditorManager::GetInstance();
                                 editor.MarkIceBreakerCells(GetMachine(mCell));
                                 editor.OnEdited();
                             }});
}
