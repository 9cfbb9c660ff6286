#include "game/app/dialogs/PrivacyWindow.h"

#include "game/app/dialogs/OurPage.h"
#include "game/app/dialogs/PrivacyManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/PointerListener.h"

COMPONENT(PrivacyWindow);

void PrivacyWindow::OnStarted() {
    PointerListener::Get(mButtonPrivacy, true).onClick = {this, [] { OpenOurPage("privacy_policy"); }};
    PointerListener::Get(mButtonTerms, true).onClick = {this, [] { OpenOurPage("terms_of_service"); }};
    PointerListener::Get(mButtonAccept, true).onClick = {this, [this] { Answer(true); }};
    PointerListener::Get(mButtonClose, true).onClick = {this, [this] { Answer(false); }};
    LayOutLinks();
}

// Each link is as wide as its text, with a line below; when both together are too wide, the row shrinks.
void PrivacyWindow::LayOutLinks() {
    Object& row = *mButtonPrivacy->GetParent();
    float width = 100;
    for (Object* link : {mButtonPrivacy.Get(), mButtonTerms.Get()}) {
        const float own = Label::On(link).GetPreferredSize().x;
        link->SetSize({own, 60});
        width += own;
    }
    row.SetSize({width, 60});
    const float scale = width > 450 ? 450 / width : 1;
    row.scale = {scale, scale};
}

void PrivacyWindow::Answer(bool accepted) {
    if (accepted) PrivacyManager::GetInstance().Accept();
    NativeBridge::SetPolicyResult(accepted ? "true" : "false");
    GetObject().SetActive(false);
}
