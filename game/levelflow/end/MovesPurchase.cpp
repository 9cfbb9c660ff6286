#include "game/levelflow/end/MovesPurchase.h"

#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
#include "game/levelflow/play/GameWindow.h"

COMPONENT(MovesPurchase);

Routine MovesPurchase::Play(Vec2 purse, Vec2 offer, bool paysCoins) {
    GameWindow::HoldMoves(true);
    const Vec2 counter = GetObject().FromCanvas(GameWindow::GetMovesScreenPosition());
    if (paysCoins) FlyCoins(GetObject().FromCanvas(purse), GetObject().FromCanvas(offer));
    co_await Seconds(0.3f);
    AudioManager::PlaySound("qv_sound_StarMove");
    mMoves->position = GetObject().FromCanvas(offer);
    mMoves->scale = {1, 1};
    mMoves->SetActive(true);
    ScaleTo(mMoves, 1.4f, 0.15f, Ease::OutBack);
    co_await Seconds(0.15f);
    MoveTo(mMoves, counter, 0.45f, Ease::InSine);
    ScaleTo(mMoves, 0.6f, 0.45f, Ease::InSine);
    co_await Seconds(0.45f);
    mMoves->SetActive(false);
    AudioManager::PlaySound("qv_sound_StarArrival");
    GameWindow::HoldMoves(false);
    GameWindow::PulseMovesCounter();
}

void MovesPurchase::FlyCoins(Vec2 purse, Vec2 offer) {
    for (std::size_t i = 0; i < mCoins.size(); ++i) {
        Object* const coin = mCoins[i];
        const float late = 0.03f * float(i);
        coin->position = purse;
        coin->SetActive(true);
        const float aside = i % 2 ? 60 : -60;
        Sequence(coin)
            .Wait(late)
            .Append(PathTo(coin, {(purse + offer) * 0.5f + Vec2{aside, 0}, offer}, 0.25f, Ease::InSine))
            .Then({this, [coin] { coin->SetActive(false); }});
    }
}

void MovesPurchase::OnHidden() {
    GameWindow::HoldMoves(false);
    for (Object* coin : mCoins) coin->SetActive(false);
    mMoves->SetActive(false);
}
