#include "game/shop/BuyPropWindow.h"

#include "game/app/loading/LevelManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/player/Prize.h"
#include "game/app/widgets/PointerListener.h"
#include "game/shop/OpenShop.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(BuyPropWindow);

struct PropOfferInfo {
    PrizeType prop;
    const char *picture, *name, *description, *milestone;
    int price;
    const char *mapTag, *levelTag; // tell the store who came from here
};

static const PropOfferInfo propOffers[] = {
    {PrizeType::prop_hammer, "tool_hammer_big", "{Hammer}", "{HammerDesc}", "hammer", 200, "", "G1"},
    {PrizeType::prop_RandomPosRocket, "booster_rocket_big", "{Missile}", "{MissileDesc}", "rocket", 100, "L1", "G5"},
    {PrizeType::prop_RandomPosBomb, "booster_bomb_big", "{Bomb}", "{BombDesc}", "bomb", 150, "L2", "G6"},
    {PrizeType::prop_RandomPosBall, "booster_color_ball_big", "{RainbowBall}", "{RainbowBallDesc}", "color_ball", 200,
     "L3", "G7"},
    {PrizeType::prop_rocket_cross, "tool_cross_rocket_big", "{CrossRemove}", "{CrossRocketDesc}", "cross_rocket", 250,
     "", "G2"},
    {PrizeType::prop_ferrisWheel, "tool_ferris_wheel_big", "{Lollipop}", "{FerrisWheelDesc}", "ferris_wheel", 300, "",
     "G3"},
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
    GrantPrize(MakePrize(mOffer->prop, 3));
    mButtonBuy->catchesTaps = false; // nobody pays twice
    CallLater(0, {this, [this] {
                      GetObject().SetActive(false);
                      std::exchange(mOutcome, {})(mOffer->prop);
                  }});
}
