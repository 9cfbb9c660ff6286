// Remembers the prize that a wheel turns to. The spin is paid when it begins, with coins, a ticket or a video: if the
// game ends before the wheel stands, the next start hands the prize out.
#pragma once

#include "game/app/player/PrizeType.h"

namespace PaidSpin {

void Begin(PrizeType type, int count);
void End();     // call it in the tick in which the prize is handed out
void HandOut(); // what the last game still owes

} // namespace PaidSpin
