// The place of the text counts from the middle of the screen.
#include "game/editor/guide/EditorGuideTextPos.h"

#include "game/app/widgets/PointerListener.h"
#include "game/editor/guide/EditorGuideWindow.h"
#include "game/editor/panel/EditorNumber.h"

COMPONENT(EditorGuideTextPos);

void EditorGuideTextPos::OnCreated() {
    const auto listen = [this](InputField* field, int CellPos::*axis) {
        EditorNumber::OnEnded(field, this, [this, axis](int value) {
            mWorkPos.*axis = value;
            Refresh();
        });
    };
    listen(mInputField_X, &CellPos::mX);
    listen(mInputField_Y, &CellPos::mY);
    OnClick(mButtonClose, {this, [this] {
                               GuideInfo& guide = EditorGuideWindow::GetGuide(*this);
                               guide.mTipX = mWorkPos.mX;
                               guide.mTipY = mWorkPos.mY;
                               GetObject().SetActive(false);
                           }});
}

void EditorGuideTextPos::OnShown() {
    const GuideInfo& guide = EditorGuideWindow::GetGuide(*this);
    mWorkPos = {guide.mTipX, guide.mTipY};
    Refresh();
}

void EditorGuideTextPos::Refresh() {
    mTextBG->position = {float(mWorkPos.mX), float(mWorkPos.mY)};
    mInputField_X->text = std::to_string(mWorkPos.mX);
    mInputField_Y->text = std::to_string(mWorkPos.mY);
}
