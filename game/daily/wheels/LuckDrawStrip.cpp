// The ticket's way.
#include "game/daily/wheels/LuckDrawStrip.h"

#include "engine/Tween.h"
#include "game/app/AudioManager.h"
#include "game/app/PlayerDataManager.h"
#include "game/app/PointerListener.h"
#include "game/daily/wheels/LuckDrawManager.h"
#include "game/daily/wheels/LuckDrawWindow.h"

#include <fmt/format.h>

static const ComponentType<LuckDrawStrip> type("LuckDrawStrip");

void LuckDrawStrip::OnCreated() {
    OnClick(mButtonLuckDraw, {this, [this] { LuckDrawWindow::Open({this, &LuckDrawStrip::OnDrawClosed}); }});
}

// The window that it stands on may show boosters that were won.
void LuckDrawStrip::OnDrawClosed() {
    Refresh();
    PlayerDataManager::GetInstance().mAc_Refresh();
}

void LuckDrawStrip::Refresh() {
    const LuckDrawManager& draw = LuckDrawManager::GetInstance();
    mButtonLuckDraw->SetActive(draw.IsValid());
    mTicketObj->SetActive(false);
    Show(draw.GetProgress(), draw.GetTicketCount());
}

void LuckDrawStrip::Show(int wins, int tickets) {
    mTextProgress->text = fmt::format("{}/{}", wins, LuckDrawManager::GetWinsPerTicket());
    mTextTicketNum->text = std::to_string(tickets);
}

void LuckDrawStrip::PlayTicketWon() {
    Show(LuckDrawManager::GetWinsPerTicket(), LuckDrawManager::GetInstance().GetTicketCount() - 1);
    const Vec2 from{0, 111}, to = mT_Shake->position;
    mTicketObj->position = from;
    mTicketObj->scale = {};
    mTicketObj->SetActive(true);
    Sequence(this)
        .Wait(1)
        .Call({this, [] { AudioManager::PlaySound("qv_sound_StarMove"); }})
        .Append(ScaleTo(mTicketObj, 1, 0.5f, Ease::OutBack))
        .Wait(0.25f)
        .Append(PathTo(mTicketObj, {from, (from + to) * 0.5f + Vec2{0, 90}, to}, 0.75f, Ease::InBack))
        .Join(ScaleTo(mTicketObj, 0.8f, 0.75f, Ease::InBack))
        .Then({this, &LuckDrawStrip::OnTicketArrived});
}

void LuckDrawStrip::OnTicketArrived() {
    Refresh();
    ShakeScale(mT_Shake, {0.3f, 0.3f}, 0.3f);
    AudioManager::PlaySound("qv_sound_StarArrival");
}
