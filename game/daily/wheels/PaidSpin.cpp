#include "game/daily/wheels/PaidSpin.h"

#include "game/app/Stored.h"
#include "game/app/player/Lots.h"
#include "game/app/player/Prize.h"
#include "game/shop/rewards/ShowRewards.h"

static Stored<stored::Numbers> turnsTo("PaidSpin_TurnsTo");

void PaidSpin::Begin(PrizeType type, int count) { turnsTo = {int(type), count}; }
void PaidSpin::End() { turnsTo = {}; }

void PaidSpin::HandOut() {
    const stored::Numbers won = turnsTo;
    if (won.size() != 2) return;
    End();
    const Prize prize = MakePrize(PrizeType(won[0]), won[1]);
    GrantPrize(prize, GetPlatformLifeCap());
    ShowRewards(ListPrize(prize, LifeTime::largestUnit));
}
