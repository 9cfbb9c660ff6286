// The level's own file can neither be renamed nor deleted here, only the easier ones.
#include "game/editor/dialogs/EditorLevelElement.h"

#include "game/app/widgets/PointerListener.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/editor/dialogs/EditorDifficultyReviseWindow.h"
#include "game/editor/panel/EditorNumber.h"

COMPONENT(EditorLevelElement);

void EditorLevelElement::Init(EditorDifficultyReviseWindow& window) {
    OnClick(mButtonEdit, {this, [this, &window] { window.Edit(mFile); }});
    OnClick(mButtonDelete, {this, [this, &window] {
                                DifficultyReviseTable::DeleteVariant(mFile);
                                window.Refresh();
                            }});
    EditorNumber::OnEnded(mInputField_Rename, this, [this](int fails) {
        Rename(fails);
        mInputField_Rename->text.clear();
    });
}

// The rows keep their order until the list is shown anew: the click that ends the typing may be for a button of one of
// them.
void EditorLevelElement::Rename(int fails) {
    const int before = mFile.mFailCount;
    if (!DifficultyReviseTable::RenameVariant(mFile, fails)) return;
    mTextName->text = mFile.mFileName;
    int& edited = LevelEditorManager::mFailNum; // or saving it would bring the old name back
    if (edited == before) edited = fails;
}

void EditorLevelElement::Refresh(const DifficultyReviseInfo& file) {
    if (file.mFilePath != mFile.mFilePath) GetObject().Renew(); // it moves up when the one above is deleted
    mFile = file;
    mTextName->text = file.mFileName;
    mRename->SetActive(file.mFailCount != 0);
    mButtonDelete->SetActive(file.mFailCount != 0);
    mInputField_Rename->text.clear();
}
