#include "game/app/dialogs/AccountDeletionConfirmWindow.h"

#include "game/app/widgets/PointerListener.h"

COMPONENT(AccountDeletionConfirmWindow);

void AccountDeletionConfirmWindow::OnStarted() {
    OnClick(mButtonConfirm, {this, [this] {
                                 GetObject().SetActive(false);
                                 std::exchange(mOnConfirm, {})();
                             }});
}
