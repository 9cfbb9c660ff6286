// What the strategy tables can switch on for a player, and how they change the difficulty of a level.
#pragma once

enum class StrategyId {
    none,
    auto_next_level,
    no_ads_double, // sign-in, chests and some gifts don't offer more for an advert
    no_ads_reward, // there are no free gifts for adverts
    showGiftPackWhileFail,
    thief,
    live_30_minute,
    Reduce_Difficulty_1 = 701,
    Reduce_Difficulty_2,
    Reduce_Difficulty_3,
    Increase_Difficulty_1 = 801,
    Increase_Difficulty_2,
    Increase_Difficulty_3,
};
