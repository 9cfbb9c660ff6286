// The outside kit that counts named events with parameters.
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

class AnalyticsSdk {
public:
    using Parameters = std::vector<std::pair<std::string_view, std::variant<int, double, std::string>>>;

    virtual ~AnalyticsSdk() = default;
    virtual void CheckDependencies(
        std::function<void(std::string_view status)> onChecked) = 0; // "available", or why not
    virtual void EnableCollection() = 0;
    virtual void Log(std::string_view event, const Parameters& parameters) = 0;

    // The one that is built in, or none.
    static AnalyticsSdk* Get() { return sCurrent; }
    static void Use(AnalyticsSdk* sdk) { sCurrent = sdk; }

private:
    static inline AnalyticsSdk* sCurrent = nullptr;
};
