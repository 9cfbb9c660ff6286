// Opens the chest on every tenth level, and the one for twenty stars. A video opens one more.
#pragma once

#include "game/daily/chests/ChestWindow.h"

enum class ChestKind { progressPrize, starPrize };

// Calls `closed` when the chest has gone, and `finished` when the coins have landed, too.
void OpenChest(ChestKind kind, const Callback<>& closed = {}, const Callback<>& finished = {});

class TreasureChestWindow : public ChestWindow {
public:
    void Setup(ChestKind kind, Callback<> closed, Callback<> finished);
    static void OnAdRewarded(); // also when the window is gone

private:
    PART(Image, mClosedChest);
    PART(Image, mOpenChest);
    PART(Object, mButtonAds);

    void OnCreated() override;
    void OnShown() override;
    PrizeCards Open() override;
    void Claim() override;
    void OnAllOpened() override;

    static bool IsStarChest();
    static PrizeCards Roll();
    bool OffersVideo() const { return mButtonAds->IsShown() && !mButtonAds->ignoresTaps; }
    void PayForChest();
    void OpenMore();

    static inline Ref<TreasureChestWindow> sInstance;

    bool mHadVideo = false;
    PrizeCards mMore; // of the chest that a video has opened; the player has them already
};
