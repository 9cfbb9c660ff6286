#include "game/shop/BuyPropWindow.h"

#include "game/app/loading/LevelManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/shop/OpenShop.h"
#include "game/shop/PropBoughtWindow.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(BuyPropWindow);

struct PropOfferInfo {
    PrizeType prop;
    const char *picture, *name, *description, *milestone;
    int count, price;
    const char *mapTag, *levelTag; // tell the store who came from here
    CloudCount PlayerData::*owned;
};

static const PropOfferInfo propOffers[] = {
    {PrizeType::prop_hammer, "tool_hammer_big", "{Hammer}", "{HammerDesc}", "hammer", 3, 200, "", "G1",
     &PlayerData::HammerNum},
    {PrizeType::prop_RandomPosRocket, "booster_rocket_big", "{Missile}", "{MissileDesc}", "rocket", 3, 100, "L1", "G5",
     &PlayerData::RandomPosRocket},
    {PrizeType::prop_RandomPosBomb, "booster_bomb_big", "{Bomb}", "{BombDesc}", "bomb", 3, 150, "L2", "G6",
     &PlayerData::RandomPosBomb},
    {PrizeType::prop_RandomPosBall, "booster_color_ball_big", "{RainbowBall}", "{RainbowBallDesc}", "color_ball", 3,
     200, "L3", "G7", &PlayerData::RandomPosBall},
    {PrizeType::prop_rocket_cross, "tool_cross_rocket_big", "{CrossRemove}", "{CrossRocketDesc}", "cross_rocket", 3,
     250, "", "G2", &PlayerData::CrossRocketNum},
    {PrizeType::prop_ferrisWheel, "tool_ferris_wheel_big", "{Lollipop}", "{FerrisWheelDesc}", "ferris_wheel", 3, 300,
     "", "G3", &PlayerData::FerrisWheelNum},
};

void BuyPropWindow::OnCreated() {
    Dialog::OnCreated();
    OnClick(mButtonBuy, {this, &BuyPropWindow::OnBuyClicked});
}

void BuyPropWindow::OnShown() {
    Dialog::OnShown();
    mButtonBuy->catchesTaps = true;
    SetOnClosed({this, [this] { std::exchange(mOutcome, {})(PrizeType::none); }});
}

void BuyPropWindow::SetProp(PrizeType prop, Callback<PrizeType> outcome) {
    mOutcome = std::move(outcome);
    const auto found = std::ranges::find(propOffers, prop, &PropOfferInfo::prop);
    if (found != std::end(propOffers)) mOffer = &*found;
    if (!mOffer) return;
    mTextTitle->Show(mOffer->name);
    mTextDesc->Show(mOffer->description);
    mPicture->picture = mOffer->picture;
    mTextPrice->text = std::to_string(mOffer->price);
}

void BuyPropWindow::OnBuyClicked() {
    if (!mOffer) return;
    PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    if (player.Gold < mOffer->price)
        return OpenShop(LevelManager::GetToScene() == SceneType::level_Main ? mOffer->mapTag : mOffer->levelTag);
    player.Gold -= mOffer->price;
    NativeBridge::SetAdjustEvent(fmt::format("bought_{}", mOffer->milestone));
    player.*mOffer->owned += mOffer->count;
    PlayerDataManager::GetInstance().SetPlayerData(player);
    mButtonBuy->catchesTaps = false; // nobody pays twice
    CallLater(0, {this, [this] {
                      GetObject().SetActive(false);
                      PropBoughtWindow::Show(mOffer->picture, mOffer->price);
                      std::exchange(mOutcome, {})(mOffer->prop);
                  }});
}
