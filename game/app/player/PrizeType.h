// What a player can be given. The numbers are stored.
#pragma once

enum class PrizeType {
    none,
    gold,
    live,
    live_Infinite,
    prop_hammer,
    prop_rocket_V,
    prop_rocket_H,
    prop_bomb,
    prop_RandomPosRocket,
    prop_RandomPosBomb,
    prop_RandomPosBall,
    prop_rocket_cross,
    prop_ferrisWheel,
    autoMax, // how many there are
};
