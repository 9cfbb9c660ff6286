// Stands in for the native plug-in: the device and remote parameters come from a settings file, purchases ask the
// player, and milestones go to the log.
#pragma once

#include "game/app/native/Plugin.h"
#include "game/platform/local/LocalWorld.h"

#include <nlohmann/json_fwd.hpp>

#include <initializer_list>
#include <memory>
#include <string>

class LocalPlugin : public Plugin {
public:
    static constexpr const char* UserKey = "LocalPlugin_User"; // in the Store: the user to log in, not the setting's

    // The settings: see assets/platform/LocalPlatform.json.
    LocalPlugin(const LocalWorld& world, const nlohmann::json& settings);
    ~LocalPlugin() override;

    Value Call(std::string_view method, const std::vector<Value>& args) override;

private:
    std::string GetSetting(std::initializer_list<std::string> path) const; // whatever it is, as text
    std::string GetSocialUser() const;
    void Buy(int commodity);
    void Deliver(int commodity); // what was paid for
    void LogIn();
    static void LogOut();
    void Send(std::string method, std::string text) const; // to the game, later

    const LocalWorld& mWorld;
    const std::unique_ptr<const nlohmann::json> mSettings;
};
