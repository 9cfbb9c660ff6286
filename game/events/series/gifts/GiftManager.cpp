#include "game/events/series/gifts/GiftManager.h"

#include "game/app/native/NativeBridge.h"
#include "game/app/player/Lots.h"

#include <iterator>

static GiftManager giftManagers[] = {
    GiftManager({.name = "MotherDayGiftManager",
                 .periods = EachDay("2020-05-04", "2020-05-14", "qv_MotherDayGift"),
                 .endsAtStart = false}),
    GiftManager({.name = "FatherDayGiftManager",
                 .periods = EachDay("2021-06-24", "2021-07-11", "FatherDayGift"),
                 .unlockLevel = 0,
                 .openedSuffix = "_20210607",
                 .endsAtStart = false}),
    GiftManager({.name = "EasterEggManager",
                 .prefix = "pimMap",
                 .periods = EachDay("2021-03-29", "2021-04-11", "wq_EasterEgg"),
                 .unlockLevel = 0,
                 .endsAtStart = false}),
    GiftManager({.name = "ThanksgivingGiftManager",
                 .periods = EachDay("2020-11-09", "2020-11-29", "qv_ThanksgivingGift"),
                 .openedSuffix = "_20201026",
                 .endsAtStart = false}),
};

void GiftManager::OnOpened(const EventPeriod&) {
    mStartTime = DateTime::Now();
    mClaims = 0;
    mDrawn = {};
}

// The window pops up until an egg is opened; it can't be closed before. When no video is ready for it, it waits, but
// only for ten minutes.
bool GiftManager::CanAutoPop() const {
    return IsUnlocked() && IsValid() && mClaims == 0 &&
           (NativeBridge::IsRewardedVideoReady("smasheggs") || DateTime::Now() - mStartTime > 600);
}

std::vector<Prize> GiftManager::ClaimPrizes() {
    std::vector<Prize> prizes;
    if (!IsUnlocked() || !IsValid()) return prizes;
    const int count = mClaims == 0 ? 1 : mClaims == 1 ? 2 : 0;
    for (int i = 0; i < count; ++i) GrantPrize(prizes.emplace_back(DrawPrize()));
    mClaims += 1;
    if (mClaims > 1) Close();
    return prizes;
}

Prize GiftManager::DrawPrize() {
    static constexpr Prize prizes[] = {
        {.Coins = 15},         {.Coins = 20},
        {.Coins = 25},         {.RandomPosRocket = 1},
        {.RandomPosBomb = 1},  {.RandomPosBall = 1},
        {.HammerNum = 1},      {.CrossRocketNum = 1},
        {.FerrisWheelNum = 1}, {.InfiniteLifeMinutes = 15},
    };
    int index = 0;
    for (int attempt = 0; attempt < 10; ++attempt) {
        index = GetLots().Range(0, int(std::size(prizes)));
        if (!mDrawn.Contains(index)) break;
    }
    mDrawn.Add(index);
    return prizes[index];
}
