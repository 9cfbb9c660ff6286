#include "game/editor/panel/LevelEditorTargetElement.h"

#include "engine/picture/Image.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/elements/ElementTemplates.h"
#include "game/editor/dialogs/EditorTargetWindow.h"
#include "game/editor/panel/EditorNumber.h"
#include "game/editor/panel/LevelEditorWindow.h"

COMPONENT(LevelEditorTargetElement);

void LevelEditorTargetElement::Init(int slot) {
    OnClick(mBG, {this, [slot] {
                      PanelHelper::Open("EditorTargetWindow",
                                        [slot](Object& window) { window.Get<EditorTargetWindow>()->SetSlot(slot); });
                  }});
    EditorNumber::OnEnded(mInputField_Num, this,
                          [slot](int count) { LevelEditorWindow::GetInstance()->SetTargetCount(slot, count); });
}

void LevelEditorTargetElement::Refresh(const EditorTargetInfo& target) {
    mIcon->SetActive(target.mItemType != EItemType::none);
    mIcon->Get<Image>()->picture = GetTargetSpriteName({target.mItemType, target.mColor});
    mInputField_Num->text = std::to_string(target.mCount);
}
