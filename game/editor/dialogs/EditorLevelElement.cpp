// The level's own file can neither be renamed nor deleted here.
#include "game/editor/dialogs/EditorLevelElement.h"

#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/widgets/PointerListener.h"
#include "game/editor/InChinese.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/editor/dialogs/EditorDifficultyReviseWindow.h"
#include "game/editor/panel/EditorNumber.h"

COMPONENT(EditorLevelElement);

void EditorLevelElement::Init(EditorDifficultyReviseWindow& window) {
    const auto tell = [&window](const std::string& fault) {
        if (!fault.empty()) SimpleInfoTipWindow::Open(InChinese(fault));
        window.Refresh();
    };
    OnClick(mButtonEdit, {this, [this, &window] { window.Edit(mFile); }});
    OnClick(mButtonDelete, {this, [this, tell] { tell(DifficultyReviseTable::DeleteVariant(mFile)); }});
    EditorNumber::OnEnded(mInputField_Rename, this, [this, tell](int fails) {
        if (fails <= 0) return mInputField_Rename->text.clear();
        const std::string fault = DifficultyReviseTable::RenameVariant(mFile, fails);
        int& edited = LevelEditorManager::mFailNum; // or saving it would bring the old name back
        if (fault.empty() && edited == mFile.mFailCount) edited = fails;
        tell(fault);
    });
}

void EditorLevelElement::Refresh(const DifficultyReviseInfo& file) {
    mFile = file;
    mTextName->text = file.mFileName;
    mRename->SetActive(file.mFailCount != 0);
    mButtonDelete->SetActive(file.mFailCount != 0);
    mInputField_Rename->text.clear();
}
