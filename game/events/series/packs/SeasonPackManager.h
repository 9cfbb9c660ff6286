// Sells a pack for a season: of three sizes, the one that fits what the player has paid so far. Each season is a row in
// SeasonPackManager.cpp.
#pragma once

#include "game/app/DatedEvent.h"
#include "game/app/store/CommodityPack.h"

class SeasonPackManager final : public DatedEvent {
public:
    struct Offer {
        int firstCommodity; // of the three, which follow each other
        int skinCount = 1;  // the same three again under other numbers, for another look
        const char* begin;  // players who came later are left alone at their first start, up to this level index
        int newcomerLevel = 9;
    };
    SeasonPackManager(EventRow row, const Offer& offer);

    const CommodityPack& GetPackForPlayer() const;
    const CommodityPack* GetPackById(int commodity) const override;
    int GetSize(const CommodityPack& pack) const { return (pack.CommodityId - mOffer.firstCommodity) % 3; }

private:
    bool MayOpen() const override;

    Offer mOffer;
    std::vector<CommodityPack> mPacks;
};
