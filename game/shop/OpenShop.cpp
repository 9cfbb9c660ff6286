// Until there is a shop, the player at least hears why nothing was bought.
#include "game/shop/OpenShop.h"

#include "engine/Template.h"
#include "game/app/PanelHelper.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/platform/PurchaseContext.h"

void OpenShop(const std::string& sourceTag) {
    if (!sourceTag.empty()) PurchaseContext::GetInstance().SetSourceTag(sourceTag);
    if (Template::Get("ShopWindow")) PanelHelper::Open("ShopWindow");
    else if (const auto text = Localize("{NotEnoughCoins}")) SimpleInfoTipWindow::Open(*text);
}
