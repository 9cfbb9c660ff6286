#include "game/daily/wheels/LuckDrawStrip.h"

#include "game/app/player/PlayerDataManager.h"
#include "game/app/widgets/FlyIn.h"
#include "game/app/widgets/PointerListener.h"
#include "game/daily/wheels/LuckDrawManager.h"
#include "game/daily/wheels/LuckDrawWindow.h"

#include <fmt/format.h>

COMPONENT(LuckDrawStrip);

void LuckDrawStrip::OnCreated() {
    mTextJackpot->text = std::to_string(LuckDrawManager::GetJackpot());
    OnClick(mButtonLuckDraw, {this, [this] { LuckDrawWindow::Open({this, &LuckDrawStrip::OnDrawClosed}); }});
}

// The window below may show boosters that were won, so it has to look anew. The map behind stays where the player has
// scrolled it.
void LuckDrawStrip::OnDrawClosed() {
    Refresh();
    PlayerDataManager::GetInstance().onBought();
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

void LuckDrawStrip::PlayWon() {
    Show(LuckDrawManager::GetWinsPerTicket(), LuckDrawManager::GetInstance().GetTicketCount() - 1);
    FlyIn(mTicketObj, mT_Shake, {this, &LuckDrawStrip::Refresh});
}
