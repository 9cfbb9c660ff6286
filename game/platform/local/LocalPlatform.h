// Gives the game a platform on desktops and in tests: a plug-in, adverts and analytics in place of those of a phone.
// The game finds them as long as this object lives. If the settings name a file for it, there is a game server, too.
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
