#include "game/levelflow/start/StartBoosters.h"

#include "engine/device/Store.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/player/Lots.h"
#include "game/app/player/ShowRewards.h"

CloudCount PlayerData::*GetStartBoosterCount(PrizeType booster) {
    switch (booster) {
        case PrizeType::prop_RandomPosRocket: return &PlayerData::RandomPosRocket;
        case PrizeType::prop_RandomPosBomb: return &PlayerData::RandomPosBomb;
        case PrizeType::prop_RandomPosBall: return &PlayerData::RandomPosBall;
        default: return nullptr;
    }
}

EItemType GetStartBoosterPiece(PrizeType booster) {
    switch (booster) {
        case PrizeType::prop_RandomPosRocket: return EItemType::rocket;
        case PrizeType::prop_RandomPosBomb: return EItemType::bomb;
        case PrizeType::prop_RandomPosBall: return EItemType::colorBall;
        default: return EItemType::none;
    }
}

// The very first prize is always three moves. Afterwards they are half as likely as each booster.
static int PickAdPrize() {
    Store& store = Store::Get();
    if (store.GetInt("key_FirstAdsPrize") == 0) {
        store.SetInt("key_FirstAdsPrize", 1);
        store.Save();
        return 3;
    }
    return GetLots().Range(0, 350) / 100;
}

void AddVideoPrize() {
    if (const int prize = PickAdPrize(); prize < 3)
        CurrentLevel::mStartBoosters.push_back({StartBoosterKinds[prize], true, false});
    else CurrentLevel::mAdStartBoosterPending = true;
}

void KeepVideoPrize() { Award(MakePrize(StartBoosterKinds[GetLots().Range(0, 3)], 1)); }
