// Only shows; the weights are changed in their own dialog.
#include "game/editor/panel/LevelEditorDropElement.h"

#include "game/editor/board/PieceLook.h"

static const ComponentType<LevelEditorDropElement> type("LevelEditorDropElement");

void LevelEditorDropElement::Refresh(const DropInfo& drop) {
    mIcon->DestroyChildren();
    PieceLook::AddFitted(*mIcon, PieceLook::Describe(drop), 40);
    mTextNum->text = std::to_string(drop.mWeight);
}
