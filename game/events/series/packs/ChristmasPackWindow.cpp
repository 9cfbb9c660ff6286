// Three packs beside each other. Who has never paid sees them from the first one on, others from the second.
#include "game/app/Dialog.h"
#include "game/app/Named.h"
#include "game/app/PanelHelper.h"
#include "game/app/PlayerDataManager.h"
#include "game/events/series/packs/HolidayPacks.h"
#include "game/shop/window/ShopElement.h"

namespace {

class ChristmasPackWindow : public Dialog {
public:
    void Refresh() {
        const std::vector<CommodityPack>& packs = HolidayPacks::christmas;
        const std::size_t first = PlayerDataManager::GetInstance().IsNonPayingUser() ? 0 : 1;
        for (std::size_t i = 0; i < mElementList.size(); ++i) {
            const bool hasPack = first + i < packs.size();
            mElementList[i]->GetObject().SetActive(hasPack);
            if (hasPack) mElementList[i]->SetPack(packs[first + i]);
        }
        mNothing->SetActive(packs.size() <= first);
    }

private:
    PARTS(ShopElement, mElementList);
    PART(Object, mNothing); // in their place while there are none

    void OnShown() override {
        Dialog::OnShown();
        Refresh();
    }
};

COMPONENT(ChristmasPackWindow);

const Entry refreshed("ChristmasPackWindow.Refresh", [] {
    if (PanelHelper::IsShown("ChristmasPackWindow"))
        PanelHelper::GetInstance()->GetWindow("ChristmasPackWindow")->Get<ChristmasPackWindow>()->Refresh();
});

} // namespace
