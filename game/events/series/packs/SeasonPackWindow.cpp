// Shows a season's pack. After a purchase the next larger one may follow at once.
#include "game/app/Dialog.h"
#include "game/app/Named.h"
#include "game/app/PanelHelper.h"
#include "game/app/SummerDayActivityManager.h"
#include "game/events/series/packs/SeasonPackManager.h"
#include "game/shop/window/ShopElement.h"

#include <list>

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

    void OnShown() override {
        Dialog::OnShown();
        Refresh();
    }
};

const ComponentType<SeasonPackWindow> type("SeasonPackWindow");

// After a purchase, each is asked to show the next pack.
struct Refreshing {
    std::list<Entry> entries;
    Refreshing() {
        for (const std::string name : {"MotherDayPackWindow", "FatherDayPackWindow", "SummerDayPackWindow",
                                       "IndependencePackWindow", "ThanksgivingPackWindow"})
            entries.emplace_back(
                name + ".Refresh", std::function([name] {
                    if (PanelHelper::IsShown(name))
                        PanelHelper::GetInstance()->GetWindow(name)->Get<SeasonPackWindow>()->Refresh();
                }));
    }
};
const Refreshing refreshing;

} // namespace
