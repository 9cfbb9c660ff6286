// Says what a rewarded video is watched for.
#pragma once

enum class VideoRewardKind {
    freeCoin_ShopUI,
    freeCoin_LvUI,
    levelPreviewFreeProp,
    failFreeProp,
    replayWatchAd,
    watchAdsToAddMoves,
    turnTableAds,
    watchAdsToAddLive,
    signInPrizeDouble,
    giftBoxInGame_Prop,
    giftBoxInGame_Coin,
    giftBox_Lv,
    free_reward,
    treasureBoxAds,
    easterEggAds,
    motherDayGift,
    fatherDayGift,
    thanksgivingGift,
    fail_3_ads,
    everyDayActivityAds,
    motherDayPushLvAds,
    luckDraw_Ads,
    gold_level_double,
    mini_game_double,
    eventGift,  // for any event's gifts
    eventCoins, // after any event's prize
    autoMax,    // none asked for yet
};
