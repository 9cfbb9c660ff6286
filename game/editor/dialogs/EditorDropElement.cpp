#include "game/editor/dialogs/EditorDropElement.h"

#include "game/editor/board/PieceLook.h"
#include "game/editor/panel/EditorNumber.h"

COMPONENT(EditorDropElement);

void EditorDropElement::OnCreated() {
    EditorNumber::OnEnded(mInputField_Num, this, [this](int weight) { onWeight(weight); });
}

void EditorDropElement::Refresh(const DropInfo& drop) {
    mIcon->DestroyChildren();
    PieceLook::AddFitted(*mIcon, PieceLook::Describe(drop), 80);
    mInputField_Num->text = std::to_string(drop.mWeight);
}
