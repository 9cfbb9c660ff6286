// Says what a paid product gives. Its price comes from the store (CommodityManager).
#pragma once

struct CommodityPack {
    int CommodityId = 0;
    int RandomPosRocket = 0, RandomPosBomb = 0, RandomPosBall = 0;
    int HammerNum = 0, CrossRocketNum = 0, FerrisWheelNum = 0;
    int Coins = 0;
    float InfiniteLifeHours = 0;                        // a hundred years are sold as for ever
    bool IsBest = false, IsHot = false, IsFree = false; // the badges of its row in the shop

    bool GivesLivesForEver() const { return InfiniteLifeHours > 24000; }
};

// Puts so many of every booster and tool into the pack.
constexpr CommodityPack WithEach(int count, CommodityPack pack) {
    pack.RandomPosRocket = pack.RandomPosBomb = pack.RandomPosBall = count;
    pack.HammerNum = pack.CrossRocketNum = pack.FerrisWheelNum = count;
    return pack;
}
