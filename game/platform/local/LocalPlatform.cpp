#include "game/platform/local/LocalPlatform.h"

#include "engine/base/Assets.h"
#include "engine/base/Log.h"
#include "engine/host/Host.h"
#include "game/app/native/NativeBridge.h"
#include "game/platform/local/LocalServer.h"

#include <nlohmann/json.hpp>

using nlohmann::json;

static json ReadSettings() {
    const json settings = json::parse(Assets::Read("platform/LocalPlatform.json").value_or(""), nullptr, false);
    if (settings.is_object()) return settings;
    LogError("platform/LocalPlatform.json is damaged, so the platform has no settings");
    return json::object();
}

LocalPlatform::LocalPlatform(World& world) : LocalPlatform(world, ReadSettings()) {}

LocalPlatform::LocalPlatform(World& world, const json& settings) : mWorld(world), mPlugin(mWorld, settings) {
    Plugin::Use(&mPlugin);
    AdvertSdk::Use(&mAdverts);
    AnalyticsSdk::Use(&mAnalytics);
    sInstance = this;
    if (const std::string file = settings.value("gameServer", ""); !file.empty())
        mServer = std::make_unique<LocalServer>(Host::GetInstance().GetDataFolder() / file);
}

LocalPlatform::~LocalPlatform() {
    Plugin::Use(nullptr);
    AdvertSdk::Use(nullptr);
    AnalyticsSdk::Use(nullptr);
    NativeBridge::SdkReady = -1;
    sInstance = nullptr;
}
