// Chooses packs for a moment of need, which aren't offered again for a while: when the moves have run out, and before a
// hard level. Each moment has four packs, and a purchase while its window is open leads on to the next of them.
#pragma once

#include "game/app/Stored.h"
#include "game/app/store/CommodityPack.h"

#include <span>

class PackOffer {
public:
    static PackOffer& Relive();
    static PackOffer& Hard();

    bool CanAutoPop() const { return DateTime::Now() - mLastPopTime > mPause; }
    void MarkPopped() { mLastPopTime = DateTime::Now(); }

    const CommodityPack& GetPack() const; // the one whose turn it is
    void Advance();

private:
    PackOffer(std::span<const CommodityPack> packs, int pauseSeconds, const std::string& popKey,
              const std::string& packKey)
        : mPacks(packs), mPause(pauseSeconds), mLastPopTime(popKey), mCommodity(packKey, packs[0].CommodityId) {}

    std::span<const CommodityPack> mPacks; // their numbers follow each other
    int mPause;
    Stored<DateTime> mLastPopTime;
    Stored<int> mCommodity;
};
