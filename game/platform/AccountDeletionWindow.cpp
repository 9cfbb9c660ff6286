#include "game/platform/AccountDeletionWindow.h"

#include "engine/base/Random.h"
#include "game/app/dialogs/AccountDeletionConfirmWindow.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/AccountDeletionManager.h"
#include "game/platform/CloudData.h"
#include "game/platform/GameInterfaceManager.h"

COMPONENT(AccountDeletionWindow);

void AccountDeletionWindow::OnShown() {
    Dialog::OnShown();
    mInputField_Value->text.clear();
    mCode = std::to_string(LookRandom().Range(1000, 9999));
    mTextDesc->Show(
        "{AccountDeletion_Text_1}\n{AccountDeletion_Text_2}\n{AccountDeletion_Text_3}\n{AccountDeletion_Text_4}",
        "5555", mCode);
}

void AccountDeletionWindow::OnStarted() { OnClick(mButtonConfirm, {this, &AccountDeletionWindow::OnConfirm}); }

void AccountDeletionWindow::OnConfirm() {
    if (mInputField_Value->text != mCode) {
        if (const auto text = Localize("{AccountDeletionErrorValue}")) SimpleInfoTipWindow::Open(*text);
        return;
    }
    PanelHelper::Open("AccountDeletionConfirmWindow", [this](Object& window) {
        window.Get<AccountDeletionConfirmWindow>()->SetOnConfirm({this, &AccountDeletionWindow::DeleteAccount});
    });
}

void AccountDeletionWindow::DeleteAccount() {
    std::string user = GameInterfaceManager::GetInstance().GetFacebookId();
    if (user.empty()) user = AccountDeletionManager::GetInstance().GetUserId();
    if (!user.empty()) CloudData::GetInstance().DeleteUserData(user);
    NativeBridge::FacebookLogOut();
    NativeBridge::IOSLogOut();
    GetObject().SetActive(false);
}
