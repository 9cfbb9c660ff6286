#include "game/platform/local/LocalAnalytics.h"

#include "engine/base/Log.h"

void LocalAnalytics::CheckDependencies(std::function<void(std::string_view)> onChecked) {
    mWorld.Answer([this, onChecked = std::move(onChecked)] { onChecked(mWorld.answers.analyticsStatus); });
}

void LocalAnalytics::Log(std::string_view event, const Parameters& parameters) {
    std::string line(event);
    for (const auto& [name, value] : parameters)
        line += std::visit([&](const auto& plain) { return fmt::format(" {}={}", name, plain); }, value);
    LogInfo("analytics: {}", line);
}
