// The shop: what can be bought for money. Others open it with OpenShop.
#pragma once

#include "game/app/windows/Dialog.h"
#include "game/shop/window/ShopItemWidget.h"

enum class ShopTab { shop, monthSign };

class ShopWindow : public Dialog {
public:
    static void SetUIType(ShopTab tab) { mUIType = tab; } // for the next opening

private:
    PART(ShopItemWidget, mShopItemWidget);
    PART(Object, mPass); // the weekly pass
    PART(Object, mButtonShop);
    PART(Object, mButtonMonthSign);

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;
    void ShowTab(ShopTab tab);

    static inline ShopTab mUIType = ShopTab::shop;
};
