#include "game/editor/dialogs/EditorDropWindow.h"

#include "game/app/widgets/PointerListener.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/editor/dialogs/CloseDialog.h"
#include "game/editor/dialogs/EditorDropElement.h"
#include "game/editor/panel/EditorNumber.h"
#include "game/editor/panel/LevelEditorWindow.h"

COMPONENT(EditorDropWindow);

void EditorDropWindow::OnCreated() {
    OnClick(mButtonClose, {this, [this] {
                               CloseDialog(*this, 0.1f);
                               LevelEditorWindow::GetInstance()->Refresh();
                           }});
    EditorNumber::OnEnded(mInputField_Num, this, [this](int moves) {
        LevelEditorManager::GetInstance()->mEditorLevelInfo.mEarlyDropMoves = moves;
        Refresh();
    });
}

void EditorDropWindow::OnShown() {
    if (LevelEditorManager::GetInstance()) Refresh();
}

void EditorDropWindow::Refresh() {
    const EditorLevelInfo& level = LevelEditorManager::GetInstance()->mEditorLevelInfo;
    mInputField_Num->text = std::to_string(level.mEarlyDropMoves);
    while (mRows.size() < level.mDrops.size()) {
        Object* const row = (*mRowTemplate)->Make(*mContent);
        if (!row) return;
        row->SetActive(true);
        mRows.push_back(row->Get<EditorDropElement>());
        const std::size_t index = mRows.size() - 1;
        mRows.back()->onWeight = {this, [this, index](int weight) {
                                      LevelEditorManager& editor = *LevelEditorManager::GetInstance();
                                      editor.SetDropWeight(editor.mEditorLevelInfo.mDrops[index], weight);
                                      Refresh();
                                  }};
    }
    for (std::size_t i = 0; i < mRows.size(); ++i) {
        mRows[i]->GetObject().SetActive(i < level.mDrops.size());
        if (i < level.mDrops.size()) mRows[i]->Refresh(level.mDrops[i]);
    }
}
