// Shows a season's pack. After a purchase the next larger one may follow at once.
#include "game/app/player/PlayerDataManager.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/app/windows/Dialog.h"
#include "game/events/series/packs/SeasonPackManager.h"
#include "game/shop/window/ShopElement.h"

namespace {

class SeasonPackWindow : public Dialog {
    void Refresh() {
        SeasonPackManager* const manager = FindEvent<SeasonPackManager>(*mManager);
        if (!manager) return;
        const CommodityPack& pack = manager->GetPackForPlayer();
        // In the US the season looks different, and its packs have other numbers.
        const CommodityPack* const other =
            SummerDayActivityManager::IsUsaPlayer() ? manager->GetPackById(pack.CommodityId + 3) : nullptr;
        mPack->SetPack(other ? *other : pack);
        for (std::size_t i = 0; i < mDiscountList.size(); ++i)
            mDiscountList[i]->SetActive(int(i) == manager->GetSize(pack));
    }

    VALUE(std::string, mManager, "");
    PART(ShopElement, mPack);
    PARTS(Object, mDiscountList); // one for each size

    void OnCreated() override {
        Dialog::OnCreated();
        PlayerDataManager::GetInstance().onBought.Add({this, &SeasonPackWindow::Refresh});
    }
    void OnShown() override {
        Dialog::OnShown();
        Refresh();
    }
};

COMPONENT(SeasonPackWindow);

} // namespace
