// Sends events to the outside analytics kit, once that says that it can take them. The game's own
// milestones go through the plug-in instead.
#pragma once

#include "game/app/native/AnalyticsSdk.h"

#include <string>
#include <string_view>

class AnalyticsSdkManager {
public:
    static AnalyticsSdkManager& GetInstance();

    void Init();
    bool IsReady() const { return mSdk && mIsEnabled; }

    void LogEvent(const std::string& name) const;
    void LogLevelUp(int level) const;
    void LogPurchase(const std::string& item, const std::string& currency, double price,
                     const std::string& transaction) const;
    void LogAdImpression(const std::string& platform, const std::string& source, const std::string& format,
                         const std::string& unit, const std::string& currency, double value) const;

private:
    void OnDependencyChecked(std::string_view status);

    AnalyticsSdk* mSdk = nullptr;
    bool mIsEnabled = false;
};
