#include "game/editor/dialogs/EditorTargetWindow.h"

#include "engine/picture/Image.h"
#include "game/app/widgets/PointerListener.h"
#include "game/board/elements/ElementTemplates.h"
#include "game/editor/dialogs/CloseDialog.h"
#include "game/editor/model/CardInfo.h"
#include "game/editor/panel/LevelEditorWindow.h"

COMPONENT(EditorTargetWindow);

void EditorTargetWindow::OnStarted() {
    OnClick(mButtonClose, {this, [this] { CloseDialog(*this, 0.1f); }});
    for (const EditorTargetInfo& target : GetTargetCatalogue()) {
        Object* const row = (*mRowTemplate)->Make(*mContent);
        if (!row) return;
        row->SetActive(true);
        row->Find("icon")->Get<Image>()->picture = GetTargetSpriteName({target.mItemType, target.mColor});
        OnClick(row, {this, [this, &target] { Choose(target); }});
    }
}

void EditorTargetWindow::Choose(const EditorTargetInfo& target) {
    LevelEditorWindow::GetInstance()->SetTargetKind(mSlot, target);
    CloseDialog(*this, 0.1f);
}
