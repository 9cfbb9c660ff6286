// The app's native part, TarnAdSDK: purchases, login, attribution, remote parameters. It is spoken to by the names of
// its static methods, and answers later by the names of GameInterfaceManager's.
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
