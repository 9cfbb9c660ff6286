// Stands in for the analytics kit. The game sends it no events.
#pragma once

#include "game/app/native/AnalyticsSdk.h"
#include "game/platform/local/LocalWorld.h"

class LocalAnalytics : public AnalyticsSdk {
public:
    explicit LocalAnalytics(const LocalWorld& world) : mWorld(world) {}

    void CheckDependencies(std::function<void(std::string_view)> onChecked) override {
        mWorld.Answer([onChecked] { onChecked("available"); });
    }
    void EnableCollection() override {}
    void Log(std::string_view, const Parameters&) override {}

private:
    const LocalWorld& mWorld;
};
