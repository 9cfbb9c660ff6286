#include "game/app/native/SelfMaxSDK.h"

#include "game/app/InitDataManager.h"
#include "game/app/Only.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"

#include <algorithm>
#include <utility>

// These belong to the account with the advert network: set your own before a release.
static constexpr std::string_view sdkKey = "";
static constexpr std::string_view interstitialUnit = "";
static constexpr std::string_view rewardedUnit = "";

static constexpr int firstLevelWithInterstitials = 15;

SelfMaxSDK& SelfMaxSDK::GetInstance() { return Only<SelfMaxSDK>(); }

void SelfMaxSDK::InitSdk() {
    *this = {};
    if (!IsSupportedPlatform()) return;
    AdvertSdk::Get()->Start(
        sdkKey, [this] { OnSdkInitialized(); }, [this](const AdvertReport& report) { OnReport(report); });
}

void SelfMaxSDK::OnSdkInitialized() {
    NativeBridge::SdkReady = 1;
    LoadInterstitial();
    LoadRewardedAd();
    mIsInitialized = true;
}

void SelfMaxSDK::OnReport(const AdvertReport& report) {
    if (report.event == AdvertEvent::revenuePaid)
        NativeBridge::SetRevenueForAd(report.revenue, report.network, report.unit, report.placement);
    else if (report.format == AdvertFormat::interstitial) OnInterstitial(report.event);
    else OnRewarded(report.event);
}

void SelfMaxSDK::OnInterstitial(AdvertEvent event) {
    switch (event) {
        case AdvertEvent::loaded: mInterstitial.loadFailures = 0; break;
        case AdvertEvent::loadFailed: RetryLoad(mInterstitial, &SelfMaxSDK::LoadInterstitial); break;
        case AdvertEvent::displayed: onInterstitialShown(); break;
        case AdvertEvent::hidden:
        case AdvertEvent::displayFailed: LoadInterstitial(); break;
        default: break;
    }
}

void SelfMaxSDK::OnRewarded(AdvertEvent event) {
    switch (event) {
        case AdvertEvent::loaded: mRewarded.loadFailures = 0; break;
        case AdvertEvent::loadFailed: RetryLoad(mRewarded, &SelfMaxSDK::LoadRewardedAd); break;
        case AdvertEvent::rewardReceived:
            if (std::exchange(mIsRewardEarned, true)) break;
            onVideoEarned();
            if (!mIsVideoOpen) onVideoOver(); // some networks report it only now
            break;
        case AdvertEvent::hidden:
            if (std::exchange(mIsVideoOpen, false) && mIsRewardEarned) onVideoOver();
            LoadRewardedAd();
            break;
        case AdvertEvent::displayFailed: LoadRewardedAd(); break;
        default: break;
    }
}

// Tries again after 2, 4, 8 … 64 seconds, and from then on every 64.
void SelfMaxSDK::RetryLoad(Format& format, void (SelfMaxSDK::*load)()) {
    const int seconds = 1 << std::min(6, ++format.loadFailures);
    format.reload = std::make_shared<char>();
    InitDataManager::CallLater(float(seconds), format.reload, [this, load] { (this->*load)(); });
}

void SelfMaxSDK::LoadInterstitial() {
    mInterstitial.reload.reset();
    if (IsSupportedPlatform()) AdvertSdk::Get()->Load(AdvertFormat::interstitial, interstitialUnit);
}

void SelfMaxSDK::LoadRewardedAd() {
    mRewarded.reload.reset();
    if (IsSupportedPlatform()) AdvertSdk::Get()->Load(AdvertFormat::rewarded, rewardedUnit);
}

// Every second request shows one. A request that finds none loaded asks for it at once and leaves the turn to the next.
void SelfMaxSDK::ShowInterstitial(std::string_view) {
    const int level = GetReachedLevel() + 1;
    if (!IsSupportedPlatform() || !mIsInitialized || level < firstLevelWithInterstitials) return;
    ++mInterstitialRequests;
    if (!AdvertSdk::Get()->IsReady(AdvertFormat::interstitial) || mInterstitialRequests < 2) return LoadInterstitial();
    mInterstitialRequests = 0;
    AdvertSdk::Get()->Show(AdvertFormat::interstitial);
}

bool SelfMaxSDK::IsRewardedAdReady(std::string_view) const {
    return IsSupportedPlatform() && mIsInitialized && AdvertSdk::Get()->IsReady(AdvertFormat::rewarded);
}

void SelfMaxSDK::ShowRewardedAd(std::string_view placement) {
    if (!IsRewardedAdReady(placement)) return;
    mIsVideoOpen = true;
    mIsRewardEarned = false;
    AdvertSdk::Get()->Show(AdvertFormat::rewarded);
}
