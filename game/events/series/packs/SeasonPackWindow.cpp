// Shows a season's pack. After a purchase the next larger one may follow at once.
#include "game/app/Dialog.h"
#include "game/app/Named.h"
#include "game/app/SummerDayActivityManager.h"
#include "game/events/series/packs/SeasonPackManager.h"
#include "game/shop/window/ShopElement.h"

namespace {

class SeasonPackWindow : public Dialog {
public:
    void Refresh() {
        SeasonPackManager* const manager = FindEvent<SeasonPackManager>(*mManager);
        if (!manager) return;
        const CommodityPack& pack = manager->GetPackForPlayer();
        // Players in the US buy it under the number of its other look.
        const CommodityPack* const other =
            SummerDayActivityManager::IsUsaPlayer() ? manager->GetPackById(pack.CommodityId + 3) : nullptr;
        mPack->SetPack(other ? *other : pack);
        for (std::size_t i = 0; i < mDiscountList.size(); ++i)
            mDiscountList[i]->SetActive(int(i) == manager->GetSize(pack));
    }

private:
    VALUE(std::string, mManager, "");
    PART(ShopElement, mPack);
    PARTS(Object, mDiscountList); // one for each size

    void OnCreated() override {
        Dialog::OnCreated();
        mRefresh.emplace(GetObject().name + ".Refresh", [this] { Refresh(); });
    }
    void OnShown() override {
        Dialog::OnShown();
        Refresh();
    }

    std::optional<Entry> mRefresh; // called after a purchase
};

COMPONENT(SeasonPackWindow);

} // namespace
