// Shows how far the snowman is, at the foot of a won level, beside the offer to see no more adverts.
#include "engine/scene/Routine.h"
#include "engine/scene/Tween.h"
#include "engine/text/Text.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/screen/SafeAreaManager.h"
#include "game/app/store/Commodities.h"
#include "game/events/collect/snowman/SnowmanFigure.h"
#include "game/events/collect/snowman/SnowmanManager.h"
#include "game/shop/packs/CommodityPacks.h"
#include "game/shop/window/RemoveAdsWidget.h"

#include <fmt/format.h>

#include <algorithm>

namespace {

class SnowmanProgressWidget : public Component {
    PART(Object, mBottom);
    PART(Object, mBG);
    PART(ShopElement, mShopItemGroup);
    PART(SnowmanFigure, mSnowman);
    PART(Image, mSnowmanProgressFG);
    PART(Text, mTextSnowmanProgress);
    VALUE(const Template*, mLine); // between two snowballs

    static constexpr float Low = 100, High = 200; // above the foot of the screen: without the offer, and with it

    std::vector<Object*> mV_LineList;

    void OnCreated() override {
        mBottom->position.y += SafeAreaManager::GetBottomInset();
        mShopItemGroup->SetPack(*CommodityPacks::Find(CommodityPacks::Shop, Commodities::RemoveAds));
    }
    void OnShown() override {
        SlideIn();
        SinkWhenAdsRemoved();
    }
    void OnHidden() override { mBottom->SetActive(false); }

    Routine SlideIn() {
        co_await Seconds(0.5f);
        const bool isOffered = RemoveAdsWidget::IsOffered();
        mBottom->SetActive(true);
        mShopItemGroup->GetObject().SetActive(isOffered);
        mBG->position.y = -300;
        MoveYTo(mBG, isOffered ? High : Low, 0.2f, Ease::OutSine);
        RefreshProgress();
        mSnowman->Show(SnowmanManager::GetInstance().GetStage());
    }

    Routine SinkWhenAdsRemoved() {
        while (!PlayerDataManager::GetInstance().GetPlayerData().RemoveAds) co_await Seconds(1);
        mShopItemGroup->GetObject().SetActive(false);
        MoveYTo(mBG, Low, 0.2f, Ease::OutSine);
    }

    void RefreshProgress() {
        const SnowmanManager& manager = SnowmanManager::GetInstance();
        const int progress = manager.GetProgress(), target = manager.GetStageTarget();
        mTextSnowmanProgress->text = fmt::format("{}/{}", progress, target);
        mSnowmanProgressFG->fill = std::min(float(progress) / float(target), 1.0f);
        Object& bar = mSnowmanProgressFG->GetObject();
        while (int(mV_LineList.size()) < target - 1) mV_LineList.push_back((*mLine)->Make(bar));
        for (int i = 0; i < int(mV_LineList.size()); ++i) {
            Object& line = *mV_LineList[std::size_t(i)];
            line.SetActive(i < target - 1);
            line.SetAnchoredPosition({bar.GetSize().x / float(target) * float(i + 1), 0});
        }
    }
};

COMPONENT(SnowmanProgressWidget);

} // namespace
