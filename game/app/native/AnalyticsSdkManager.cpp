#include "game/app/native/AnalyticsSdkManager.h"

#include "engine/base/Log.h"
#include "game/app/Only.h"

AnalyticsSdkManager& AnalyticsSdkManager::GetInstance() { return Only<AnalyticsSdkManager>(); }

void AnalyticsSdkManager::Init() {
    mSdk = nullptr;
    mIsEnabled = false;
    if (AnalyticsSdk* const sdk = AnalyticsSdk::Get())
        sdk->CheckDependencies([this](std::string_view status) { OnDependencyChecked(status); });
}

void AnalyticsSdkManager::OnDependencyChecked(std::string_view status) {
    if (status != "available") return LogError("analytics can't start: {}", status);
    mSdk = AnalyticsSdk::Get();
    mSdk->EnableCollection();
    mIsEnabled = true;
}

void AnalyticsSdkManager::LogEvent(const std::string& name) const {
    if (!IsReady()) return LogError("analytics hasn't started, so {} is not counted", name);
    mSdk->Log(name, {});
}

void AnalyticsSdkManager::LogLevelUp(int level) const {
    if (IsReady()) mSdk->Log("level_up", {{"character", "MainLevel"}, {"level", level}});
}

void AnalyticsSdkManager::LogPurchase(const std::string& item, const std::string& currency, double price,
                                      const std::string& transaction) const {
    if (!IsReady()) return;
    mSdk->Log("purchase",
              {{"currency", currency}, {"value", price}, {"transaction_id", transaction}, {"item_id", item}});
}

void AnalyticsSdkManager::LogAdImpression(const std::string& platform, const std::string& source,
                                          const std::string& format, const std::string& unit,
                                          const std::string& currency, double value) const {
    if (!IsReady()) return;
    for (const std::string_view event : {"ad_impression", "custom_ad_impression"})
        mSdk->Log(event, {{"ad_platform", platform},
                          {"ad_source", source},
                          {"ad_format", format},
                          {"ad_unit_name", unit.empty() ? format : unit},
                          {"currency", currency},
                          {"value", value}});
}
