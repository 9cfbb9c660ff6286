// What a paid product gives.
#pragma once

struct CommodityPack {
    int CommodityId;
    int RandomPosRocket, RandomPosBomb, RandomPosBall;
    int HammerNum, CrossRocketNum, FerrisWheelNum;
    bool RemoveAds; // counts for commodity 0 only
    int Coins;
    float InfiniteLifeHours;    // 876000, a hundred years, is sold as for ever
    bool IsBest, IsHot, IsFree; // the badges of its row in the shop
    float Price;                // in US dollars
};
