// What the player owns. There is one record, kept by PlayerDataManager: change it in place, then save it.
//
//     PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
//     player.Gold += 50;
//     PlayerDataManager::GetInstance().SetPlayerData(player);
#pragma once

#include "game/app/Hook.h"
#include "game/app/player/CloudCount.h"

inline Hook<void(int change)> onCoinsChanged; // got or, below 0, spent

// Whether the player sees no more adverts between levels: he has bought their removal, or anything else for a little
// money.
class AdsRemoved : public CloudCount {
public:
    explicit AdsRemoved(const float& totalCash) : CloudCount("HasRemoveAds"), mTotalCash(totalCash) {}
    using CloudCount::operator=;
    AdsRemoved& operator=(const AdsRemoved& other) { return CloudCount::operator=(other), *this; }

    operator int() const { return mTotalCash >= 1.5f ? 1 : CloudCount::operator int(); }

private:
    const float& mTotalCash;
};

struct PlayerData {
    static void CountCoins(int held, int written);

    // The tools in a level.
    CloudCount HammerNum{"GameProp1"};
    int RocketVNum = 0;
    int RocketHNum = 0;
    CloudCount CrossRocketNum{"GameProp2"};
    int BombNum = 0;
    CloudCount FerrisWheelNum{"GameProp3"};

    // The boosters that are put on the board before it starts.
    CloudCount RandomPosRocket{"RandomProp1"};
    CloudCount RandomPosBomb{"RandomProp2"};
    CloudCount RandomPosBall{"RandomProp3"};

    int Live = 0;
    CloudCount Gold{"GoldCount", CountCoins};
    float UserTotalCash = 0; // paid in the store, in US dollars
    AdsRemoved RemoveAds{UserTotalCash};
    int HasBuyFirstPackInShop = 0;
    CloudCount HasRate{"HasRate"};
    int RateTipLevel = 0; // from this level index on, the player may be asked for a rating after a win
    int ShopShowAllItem = 0;
    int ProgressPrizeLevel = 0; // the chests up to this level index are claimed
    int CollectStarNum = 0;     // towards the star chest
};
