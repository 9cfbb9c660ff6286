// Offers three packs beside each other. Players who have never paid see them from the first one on, others from the
// second.
#include "game/app/player/PlayerDataManager.h"
#include "game/app/windows/Dialog.h"
#include "game/events/series/packs/HolidayPacks.h"
#include "game/shop/window/ShopElement.h"

namespace {

class ChristmasPackWindow : public Dialog {
    void Refresh() {
        const std::vector<CommodityPack>& packs = HolidayPacks::christmas;
        const std::size_t first = PlayerDataManager::GetInstance().IsNonPayingUser() ? 0 : 1;
        for (std::size_t i = 0; i < mElementList.size(); ++i) {
            const bool hasPack = first + i < packs.size();
            mElementList[i]->GetObject().SetActive(hasPack);
            if (hasPack) mElementList[i]->SetPack(packs[first + i]);
        }
    }

    PARTS(ShopElement, mElementList);

    void OnCreated() override {
        Dialog::OnCreated();
        PlayerDataManager::GetInstance().onBought.Add({this, &ChristmasPackWindow::Refresh});
    }
    void OnShown() override {
        Dialog::OnShown();
        Refresh();
    }
};

COMPONENT(ChristmasPackWindow);

} // namespace
