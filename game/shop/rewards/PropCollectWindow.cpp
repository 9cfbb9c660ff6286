#include "game/shop/rewards/PropCollectWindow.h"

#include "engine/base/Curves.h"
#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/shop/TopBarWidget.h"

#include <algorithm>

COMPONENT(PropCollectWindow);

static TopBarWidget* FindCounter(const std::string& window) {
    Object* const object = PanelHelper::GetInstance()->GetWindow(window);
    return object ? object->GetAll<TopBarWidget>().front() : nullptr;
}

void PropCollectWindow::FlyCoins(Vec2 from, int count, Callback<> landed) {
    const TopBarWidget* const counter = FindCounter(PanelHelper::IsShown("ShopWindow") ? "ShopWindow" : "MainWindow");
    const Vec2 to = GetObject().FromCanvas(counter ? counter->GetCoinScreenPosition() : Vec2());
    const int coins = std::clamp(count, MinCoins, MaxCoins);
    mInFlight += coins;
    mBlock->SetActive(true);
    AudioManager::PlaySound("sound_coins_fly");
    for (int i = 0; i < coins; ++i)
        FlyCoin(GetObject().FromCanvas(from), to, 0.1f * float(i), i == coins - 1 ? landed : Callback<>());
}

void PropCollectWindow::FlyCoin(Vec2 from, Vec2 to, float delay, Callback<> landed) {
    Object* const coin = (*mCoinTemplate)->Make(GetObject());
    coin->SetIndex(0); // below those that set out before
    coin->position = from;
    coin->SetActive(true);
    const auto fly = [=](float part) {
        coin->position = BezierCurve::GetQuadraticPoint(part, from, from + Vec2{200, 0}, to);
    };
    ::Animate(GetWorld(), coin, 0.75f, Ease::Linear, fly).Delay(delay).Then({this, [this, coin, landed] {
                                                                                 coin->Destroy();
                                                                                 OnCoinArrived();
                                                                                 landed();
                                                                             }});
}

void PropCollectWindow::OnCoinArrived() {
    mBlock->SetActive(--mInFlight > 0);
    for (const char* const window : {"MainWindow", "ShopWindow", "TurnTableWindow"})
        if (PanelHelper::IsShown(window)) FindCounter(window)->StepGoldCounter();
    AudioManager::PlaySound("qv_getCoin");
}
