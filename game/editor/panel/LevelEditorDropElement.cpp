#include "game/editor/panel/LevelEditorDropElement.h"

#include "game/editor/board/PieceLook.h"

COMPONENT(LevelEditorDropElement);

void LevelEditorDropElement::Refresh(const DropInfo& drop) {
    mIcon->DestroyChildren();
    PieceLook::AddFitted(*mIcon, PieceLook::Describe(drop), 40);
    mTextNum->text = std::to_string(drop.mWeight);
}
