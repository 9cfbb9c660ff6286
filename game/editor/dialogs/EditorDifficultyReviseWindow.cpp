// The files change at once, but the game only learns of them when the table is saved.
#include "game/editor/dialogs/EditorDifficultyReviseWindow.h"

#include "engine/base/Strings.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/editor/InChinese.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/editor/panel/LevelEditorWindow.h"

#include <fmt/format.h>

COMPONENT(EditorDifficultyReviseWindow);

static int GetId() {
    const LevelEditorManager* const editor = LevelEditorManager::GetInstance();
    return editor ? editor->mEditorLevelInfo.mId : 0;
}

void EditorDifficultyReviseWindow::OnCreated() {
    for (EditorLevelElement* const row : mRows) row->Init(*this);
    OnClick(mButtonCreate, {this, [this] {
                                mTextLevel->text = fmt::format("当前关卡：{}", GetId());
                                mInputField_FailNum->text.clear();
                                mAddOne->SetActive(true);
                            }});
    OnClick(mButtonAdd, {this, &EditorDifficultyReviseWindow::Add});
    OnClick(mButtonCancel, {this, [this] { mAddOne->SetActive(false); }});
    OnClick(mButtonSave, {this, &EditorDifficultyReviseWindow::Save});
}

void EditorDifficultyReviseWindow::OnShown() {
    mAddOne->SetActive(false);
    Refresh();
}

void EditorDifficultyReviseWindow::Refresh() {
    DifficultyReviseTable::GetInstance().Load();
    const std::vector<DifficultyReviseInfo> files = DifficultyReviseTable::GetInstance().GetVariants(GetId());
    for (std::size_t i = 0; i < mRows.size(); ++i) {
        mRows[i]->GetObject().SetActive(i < files.size());
        if (i < files.size()) mRows[i]->Refresh(files[i]);
    }
}

void EditorDifficultyReviseWindow::Add() {
    if (mInputField_FailNum->text.empty()) return;
    const std::string fault =
        DifficultyReviseTable::AddVariant(GetId(), ParseInt(mInputField_FailNum->text).value_or(0));
    if (!fault.empty()) return SimpleInfoTipWindow::Open(InChinese(fault));
    mAddOne->SetActive(false);
    Refresh();
}

void EditorDifficultyReviseWindow::Save() {
    PanelHelper::Close("EditorDifficultyReviseWindow");
    DifficultyReviseTable& table = DifficultyReviseTable::GetInstance();
    table.Load();
    const bool isSaved = table.Save();
    SimpleInfoTipWindow::Open(isSaved ? "难度修正文件，保存成功" : "难度修正文件，保存失败");
    if (LevelEditorWindow* const panel = LevelEditorWindow::GetInstance()) panel->Refresh();
}

void EditorDifficultyReviseWindow::Edit(const DifficultyReviseInfo& file) {
    if (LevelEditorManager::GetInstance()->OpenLevel(file.mLevelId, file.mFailCount)) Save();
}
