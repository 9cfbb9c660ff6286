#include "game/daily/wheels/PaidSpin.h"

#include "game/app/Named.h"
#include "game/app/Stored.h"
#include "game/app/player/Lots.h"
#include "game/app/player/Prize.h"
#include "game/app/player/ShowRewards.h"

static Stored<stored::Numbers> turnsTo("PaidSpin_TurnsTo");

void PaidSpin::Begin(PrizeType type, int count) { turnsTo = {int(type), count}; }
void PaidSpin::End() { turnsTo = {}; }

static void HandOut() {
    const stored::Numbers won = turnsTo;
    if (won.size() != 2) return;
    PaidSpin::End();
    const Prize prize = MakePrize(PrizeType(won[0]), won[1]);
    GrantPrize(prize, GetPlatformLifeCap());
    ShowRewards(ListPrize(prize, LifeTime::largestUnit));
}
static const Entry handOut("PaidSpin.HandOut", HandOut);
