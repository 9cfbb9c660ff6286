// The packs of a holiday beside each other. Who has never paid sees them from the first one on, others from the second.
#include "game/app/Dialog.h"
#include "game/app/Named.h"
#include "game/app/PanelHelper.h"
#include "game/app/PlayerDataManager.h"
#include "game/app/ShowRewards.h"
#include "game/events/series/packs/HolidayPacks.h"
#include "game/shop/window/ShopElement.h"

namespace {

class HolidayPackWindow : public Dialog {
public:
    void Refresh() {
        const std::vector<CommodityPack>& packs = HolidayPacks::Of(*mManager);
        const std::size_t first = PlayerDataManager::GetInstance().IsNonPayingUser() ? 0 : 1;
        for (std::size_t i = 0; i < mElementList.size(); ++i) {
            const bool hasPack = first + i < packs.size();
            mElementList[i]->GetObject().SetActive(hasPack);
            if (hasPack) mElementList[i]->SetPack(packs[first + i]);
        }
        mNothing->SetActive(packs.size() <= first);
    }

    void ShowPurchasedItems(const std::vector<RewardItem>& goods) {
        GetObject().SetActive(false);
        ShowRewards(goods, std::exchange(mOnClosed, {}));
    }

private:
    PARTS(ShopElement, mElementList);
    PART(Object, mNothing); // in their place while there are none
    VALUE(std::string, mManager, "");

    void OnShown() override {
        Dialog::OnShown();
        Refresh();
    }
};

const ComponentType<HolidayPackWindow> type("HolidayPackWindow");

HolidayPackWindow* Find(const char* window) {
    return PanelHelper::IsShown(window) ? PanelHelper::GetInstance()->GetWindow(window)->Get<HolidayPackWindow>()
                                        : nullptr;
}

const Entry refreshed("ChristmasPackWindow.Refresh", [] {
    if (HolidayPackWindow* const window = Find("ChristmasPackWindow")) window->Refresh();
});
const Entry bought("HallowPackWindow.ShowPurchasedItems", [](const std::vector<RewardItem>& goods) {
    HolidayPackWindow* const window = Find("HallowPackWindow");
    if (window) window->ShowPurchasedItems(goods);
    return window != nullptr;
});

} // namespace
