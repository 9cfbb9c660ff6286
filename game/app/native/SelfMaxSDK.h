// Keeps one interstitial and one rewarded video loaded, and decides when an interstitial may be shown.
#pragma once

#include "game/app/Hook.h"
#include "game/app/native/AdvertSdk.h"

#include <memory>
#include <string_view>

inline Hook<void()> onInterstitialShown;
inline Hook<void()> onVideoEarned; // its reward is sure, and due once the advert has closed
inline Hook<void()> onVideoOver;

class SelfMaxSDK {
public:
    static SelfMaxSDK& GetInstance();

    static bool IsSupportedPlatform() { return AdvertSdk::Get(); }
    void InitSdk();

    void ShowInterstitial(std::string_view reason);
    bool IsRewardedAdReady(std::string_view placement) const;
    void ShowRewardedAd(std::string_view placement);
    void LoadInterstitial();
    void LoadRewardedAd();

private:
    struct Format {
        int loadFailures = 0;
        std::shared_ptr<const void> reload; // the delayed one that is waiting, if any
    };

    void OnSdkInitialized();
    void OnReport(const AdvertReport& report);
    void OnInterstitial(AdvertEvent event);
    void OnRewarded(AdvertEvent event);
    void RetryLoad(Format& format, void (SelfMaxSDK::*load)());

    Format mInterstitial, mRewarded;
    int mInterstitialRequests = 0; // since the last one was shown
    bool mIsInitialized = false;
    bool mIsVideoOpen = false, mIsRewardEarned = false; // of the last video
};
