// The level gets the texts only when the panel closes.
#include "game/editor/guide/EditorGuideText.h"

#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/editor/guide/EditorGuideWindow.h"

COMPONENT(EditorGuideText);

static GuideText& GetText(const Component& panel) { return EditorGuideWindow::GetGuide(panel).mText; }

void EditorGuideText::OnCreated() {
    for (InputField* const field : mInputFields)
        field->onEnded = {this, [](const std::string&) { AudioManager::PlaySound("qv_sound_button_clicked"); }};
    OnClick(mButtonClose, {this, &EditorGuideText::Close});
}

void EditorGuideText::OnShown() {
    for (std::size_t i = 0; i < mInputFields.size(); ++i)
        mInputFields[i]->text = GetText(*this).GetText(LanguageType(i));
}

void EditorGuideText::Close() {
    GuideText& text = GetText(*this);
    for (std::size_t i = 0; i < mInputFields.size(); ++i) text.SetText(LanguageType(i), mInputFields[i]->text);
    text.StripLineBreaks();
    if (text.IsAnyTextMissing()) SimpleInfoTipWindow::Open("提示：多语言文字未设置");
    GetObject().SetActive(false);
}
