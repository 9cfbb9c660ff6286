#include "game/daily/chests/WinPrize.h"

#include "game/app/Only.h"
#include "game/app/player/Lots.h"
#include "game/app/windows/PanelHelper.h"
#include "game/daily/chests/PresentItemWindow.h"

WinPrize& WinPrize::GetInstance() { return Only<WinPrize>(); }

bool WinPrize::TryClaim(const Callback<>& closed) {
    if (mWinCount < GetWinsNeeded()) return false;
    const PrizeCards cards = RollPresent(mGetPrizeCount <= 0);
    for (const Prize& card : cards) GrantPrize(card, GetPlatformLifeCap());
    mWinCount = 0;
    mGetPrizeCount += 1;
    const bool isShown = PanelHelper::TryOpen(
        "PresentItemWindow", [&](Object& window) { window.Get<PresentItemWindow>()->Setup(cards, closed); });
    if (!isShown) closed();
    return true;
}
