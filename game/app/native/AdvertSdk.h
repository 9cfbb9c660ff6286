// The outside kit that fetches and shows adverts. It answers with events, in the main thread. While an advert covers
// the game, which then stands still, rewardReceived mustn't wait until it is closed: many players never go back.
#pragma once

#include <functional>
#include <string>
#include <string_view>

enum class AdvertFormat { interstitial, rewarded };
enum class AdvertEvent { loaded, loadFailed, displayed, displayFailed, clicked, rewardReceived, revenuePaid, hidden };

struct AdvertReport {
    AdvertFormat format;
    AdvertEvent event;
    double revenue = 0; // this and what follows come with revenuePaid
    std::string network = {}, unit = {}, placement = {};
};

class AdvertSdk {
public:
    virtual ~AdvertSdk() = default;
    virtual void Start(std::string_view key, std::function<void()> onInitialized,
                       std::function<void(const AdvertReport&)> onReport) = 0;
    virtual void Load(AdvertFormat format, std::string_view unit) = 0;
    virtual bool IsReady(AdvertFormat format) const = 0;
    virtual void Show(AdvertFormat format) = 0;

    // The one that is built in, or none on a platform without adverts.
    static AdvertSdk* Get() { return sCurrent; }
    static void Use(AdvertSdk* sdk) { sCurrent = sdk; }

private:
    static inline AdvertSdk* sCurrent = nullptr;
};
