#include "game/app/dialogs/OurPage.h"

#include "engine/device/WebPage.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/Label.h"

void OpenOurPage(std::string_view setting) {
    const std::string address = NativeBridge::GetOnlineParam(setting);
    if (!address.empty()) OpenWebPage(address);
    else if (const auto text = Localize("{PageNotOnline}")) SimpleInfoTipWindow::Open(*text);
}
