#include "game/shop/PropBoughtWindow.h"

#include "engine/scene/Template.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/windows/PanelHelper.h"

COMPONENT(PropBoughtWindow);

void PropBoughtWindow::OnCreated() {
    mMotion->onEnd = {this, [this] { GetObject().SetActive(false); }};
}

void PropBoughtWindow::OnShown() { mMotion->Play("buy"); }

void PropBoughtWindow::Show(const std::string& picture, int price) {
    AudioManager::PlaySound("sound_coins_paid");
    PanelHelper::Open("PropBoughtWindow", [&](Object& window) {
        PropBoughtWindow& bought = *window.Get<PropBoughtWindow>();
        bought.mPicture->picture = picture;
        bought.mCoins->CountFrom(PlayerDataManager::GetInstance().GetPlayerData().Gold + price);
    });
}
