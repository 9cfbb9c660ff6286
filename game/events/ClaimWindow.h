// The window of an event that gives prizes. While a prize waits, it can only be claimed; otherwise the window offers to
// play or to go on.
//
//     class SnowmanWindow : public ClaimWindow {
//         bool CanClaim() const override { return SnowmanManager::GetInstance().CanClaimStagePrize(); }
//         Prize Claim() override { return SnowmanManager::GetInstance().ClaimStagePrize(); }
//         void Refresh() override;      // whenever it is shown
//     };
//
// With a <VideoOffer as="mAdsWidget" …/> in its template, a claim is followed by the offer of twenty more coins for a
// video.
#pragma once

#include "game/app/player/Prize.h"
#include "game/app/windows/EventWindow.h"
#include "game/shop/rewards/VideoOffer.h"

class ClaimWindow : public EventWindow {
public:
    void SetCallbacks(Callback<> onPlay, Callback<> onClose) override;

    static void OnAdRewarded(); // the video was watched; the window may be gone already

protected:
    PART(Object, mButtonClaim);
    OPTIONAL_PART(VideoOffer, mAdsWidget);

    void OnCreated() override;
    void OnShown() override;

    virtual bool CanClaim() const = 0;
    virtual Prize Claim() = 0; // granted and saved
    virtual void Refresh() {}
    virtual bool StaysOpen() const { return false; }  // after a claim, to show what has grown
    virtual void OnClaimShown();                      // called when the player has seen the prize
    virtual bool IsComplete() const { return false; } // nothing is left to play for
    virtual VideoRewardKind GetVideoKind() const { return VideoRewardKind::eventCoins; }
    virtual float GetPatience(std::size_t /*things*/) const { return 2; }  // seconds until the video may be refused
    virtual LifeTime GetLifeTimeUnit() const { return LifeTime::minutes; } // in which unlimited lives are told

    void ShowButtons(); // again, when a prize has become due while it is open

private:
    void OnClaim();
    void OnVideoRefused();
    void ShowClaimed();

    static inline Ref<ClaimWindow> sOffering;

    std::vector<RewardItem> mClaimed;
    bool mOffersPlay = false;
};
