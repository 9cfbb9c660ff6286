// The app's native part, TarnAdSDK, which does purchases, logins, attribution and remote parameters. The game calls its
// static methods by their names, and it answers later by the names of GameInterfaceManager's methods.
#pragma once

#include <string>
#include <string_view>
#include <variant>
#include <vector>

class Plugin {
public:
    using Value = std::variant<int, double, std::string>;

    virtual ~Plugin() = default;
    virtual Value Call(std::string_view method, const std::vector<Value>& args) = 0;

    // The one that is built in, or none: then nothing of the platform is there.
    static Plugin* Get() { return sCurrent; }
    static void Use(Plugin* plugin) { sCurrent = plugin; }

private:
    static inline Plugin* sCurrent = nullptr;
};
