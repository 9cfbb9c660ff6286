#include "game/app/dialogs/LanguageSwitchWindow.h"

#include "game/app/texts/LanguageManager.h"

COMPONENT(LanguageSwitchWindow);

void LanguageSwitchWindow::OnCreated() {
    Dialog::OnCreated();
    for (int i = 0; i < int(mElementList.size()); ++i) mElementList[std::size_t(i)]->Init(LanguageType(i));
    Refresh();
    LanguageManager::GetInstance().onLanguageChanged.Add({this, &LanguageSwitchWindow::Refresh});
}

void LanguageSwitchWindow::Refresh() {
    for (LanguageSwitchElement* element : mElementList) element->Refresh();
}
