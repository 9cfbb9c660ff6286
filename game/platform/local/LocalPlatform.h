// A platform for desktops and tests: plug-in, adverts and analytics of our own in place of a phone's. While it lives,
// the game runs as it does there; without one, it finds no platform at all. With a file for it among the settings, there
// is a game server, too.
//
//     LocalPlatform platform(world);
//     platform.GetAnswers().purchase = LocalChoice::yes;
#pragma once

#include "game/platform/local/LocalAdverts.h"
#include "game/platform/local/LocalAnalytics.h"
#include "game/platform/local/LocalPlugin.h"

#include <memory>

class LocalServer;

class LocalPlatform {
public:
    explicit LocalPlatform(World& world); // with the settings of assets/platform/LocalPlatform.json
    LocalPlatform(World& world, const nlohmann::json& settings);
    ~LocalPlatform();

    static LocalPlatform* Get() { return sInstance; }
    LocalAnswers& GetAnswers() { return mWorld.answers; }

private:
    LocalWorld mWorld;
    LocalPlugin mPlugin;
    LocalAdverts mAdverts{mWorld};
    LocalAnalytics mAnalytics{mWorld};
    std::unique_ptr<LocalServer> mServer;
    static inline LocalPlatform* sInstance = nullptr;
};
