// Says from which level index on each feature is open.
#pragma once

struct UnlockLevelConfig {
    int AutoNextLevel = 8; // below it, a won level leads straight into the next
    int PushLvLevel = 15;
    int StarPrizeLevel = 8;
    int RankingLevel = 8;
    int TreasureChestLevel = 10; // the first chest stands one before, the others every ten levels
    int SevenDaySignLevel = 10;
    int FreeRewardLevel = 30;
    int TurnTableLevel = 20;
    int GiftPackageLevel = 20;
    int PiggyBankLevel = 34;
    int VictoryPiggyLevel = 25; // the victory window shows the piggy bank instead of the goals
    int EveryDayActivityLevel = 30;
    int KeyActivityLevel = 40;
    int DefaultRateTipLevel = 33;
};
