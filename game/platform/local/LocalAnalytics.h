// Stands in for the analytics kit: events go to the log.
#pragma once

#include "game/app/native/AnalyticsSdk.h"
#include "game/platform/local/LocalWorld.h"

class LocalAnalytics : public AnalyticsSdk {
public:
    explicit LocalAnalytics(const LocalWorld& world) : mWorld(world) {}

    void CheckDependencies(std::function<void(std::string_view)> onChecked) override;
    void EnableCollection() override {}
    void Log(std::string_view event, const Parameters& parameters) override;

private:
    const LocalWorld& mWorld;
};
