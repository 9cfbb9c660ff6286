#include "game/levelflow/start/StartBoosters.h"

#include "engine/device/Store.h"
#include "game/app/Stored.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/Lots.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "game/shop/rewards/ShowRewards.h"

EItemType GetStartBoosterPiece(PrizeType booster) {
    switch (booster) {
        case PrizeType::prop_RandomPosRocket: return EItemType::rocket;
        case PrizeType::prop_RandomPosBomb: return EItemType::bomb;
        case PrizeType::prop_RandomPosBall: return EItemType::colorBall;
        default: return EItemType::none;
    }
}

void AddStreakBombs(const LevelInfo& level) {
    const PushLevelManager& streak = PushLevelManager::GetInstance();
    if (streak.GetRemainingSeconds() <= 0 || !ProgressManager::GetInstance().IsCurrent(level)) return;
    for (int crown = PushLevelManager::GetCrown(streak.GetWinCount()); crown > 0; --crown)
        CurrentLevel::mStartBoosters.push_back({PrizeType::prop_RandomPosBomb, true, true});
}

// The very first prize is always three moves. Afterwards they are half as likely as each booster.
static int PickAdPrize() {
    Store& store = Store::Get();
    if (store.GetInt("key_FirstAdsPrize") == 0) {
        store.SetInt("key_FirstAdsPrize", 1);
        return 3;
    }
    return GetLots().Range(0, 350) / 100;
}

// The game may end between the advert and the board.
static Stored<bool> isPrizeOnItsWay("StartBoosters_IsPrizeOnItsWay");

void AddVideoPrize() {
    isPrizeOnItsWay = true;
    if (const int prize = PickAdPrize(); prize < 3)
        CurrentLevel::mStartBoosters.push_back({StartBoosterKinds[prize], true, false});
    else CurrentLevel::mAdStartBoosterPending = true;
}

void ForgetVideoPrize() {
    if (isPrizeOnItsWay) isPrizeOnItsWay = false;
}

void KeepVideoPrize() { Award(MakePrize(StartBoosterKinds[GetLots().Range(0, 3)], 1)); }

void KeepLostPrize() {
    if (!isPrizeOnItsWay) return;
    ForgetVideoPrize();
    KeepVideoPrize();
}
