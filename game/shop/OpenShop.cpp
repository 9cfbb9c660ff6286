#include "game/shop/OpenShop.h"

#include "game/app/windows/PanelHelper.h"
#include "game/platform/PurchaseContext.h"

void OpenShop(const std::string& sourceTag) {
    if (!sourceTag.empty()) PurchaseContext::GetInstance().SetSourceTag(sourceTag);
    PanelHelper::Open("ShopWindow");
}
