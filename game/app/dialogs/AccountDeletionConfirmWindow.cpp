// Confirming answers once.
#include "game/app/dialogs/AccountDeletionConfirmWindow.h"

#include "game/app/PointerListener.h"

static const ComponentType<AccountDeletionConfirmWindow> type("AccountDeletionConfirmWindow");

void AccountDeletionConfirmWindow::OnStarted() {
    OnClick(mButtonConfirm, {this, [this] {
                                 GetObject().SetActive(false);
                                 std::exchange(mOnConfirm, {})();
                             }});
}
