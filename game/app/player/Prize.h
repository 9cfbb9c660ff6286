// Coins, boosters, tools and lives that a player gets from events, wheels, chests and sign-ins. This is the only way to
// hand them out:
//
//     GrantPrize(prize);                                              saved in this tick
//     ShowRewards(ListPrize(prize), {this, &SignWindow::GoOn});       only shows it
#pragma once

#include "game/app/player/CloudCount.h"
#include "game/app/player/PrizeType.h"
#include "game/app/player/RewardItem.h"

#include <vector>

struct Prize {
    int Coins = 0;
    int RandomPosRocket = 0, RandomPosBomb = 0, RandomPosBall = 0;
    int HammerNum = 0, CrossRocketNum = 0, FerrisWheelNum = 0;
    int InfiniteLifeMinutes = 0;
    int Lives = 0;
    // A new one comes last: some tables give these without their names.

    bool IsEmpty() const { return *this == Prize(); }
    Prize& operator+=(const Prize& more);
    bool operator==(const Prize&) const = default;
};

// For prizes that are drawn as a kind and a count. The count of live_Infinite is in minutes. A kind that can't be given
// makes an empty prize.
Prize MakePrize(PrizeType type, int count);

// How many the player has; none for lives.
CloudCount* FindCount(PrizeType type);

// Lives beyond five are kept, unless a cap is asked for; who has more already loses none.
enum class LifeCap { none, five };
void GrantPrize(const Prize& prize, LifeCap cap = LifeCap::none);

// Unlimited lives read "90m", or in the largest unit that they fill: "45m", "1H", "2D".
enum class LifeTime { minutes, largestUnit };
std::string GetLifeTimeText(int minutes, LifeTime unit);

// One line for each thing in it: coins, boosters, tools, lives.
std::vector<RewardItem> ListPrize(const Prize& prize, LifeTime unit = LifeTime::minutes);
