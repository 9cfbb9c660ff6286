#include "game/shop/CoinCounter.h"

#include "engine/scene/Template.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/shop/OpenShop.h"

COMPONENT(CoinCounter);

static int GetCoins() { return PlayerDataManager::GetInstance().GetPlayerData().Gold; }

void CoinCounter::OnCreated() {
    OnClick(&GetObject(), {this, [this] { OpenShop(mTag); }});
}

void CoinCounter::OnUpdate() {
    if (!mCounting.IsRunning()) mTextGold->text = std::to_string(GetCoins());
}

void CoinCounter::CountFrom(int coins) {
    mTextGold->text = std::to_string(coins);
    mCounting = NumberTo(this, float(coins), float(GetCoins()), 0.4f,
                         [this](float shown) { mTextGold->text = std::to_string(int(shown)); });
}
