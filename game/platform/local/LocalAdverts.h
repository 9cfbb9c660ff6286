// Stands in for the advert kit: a plain panel instead of a film, and the reports that a real one gives.
#pragma once

#include "game/app/native/AdvertSdk.h"
#include "game/platform/local/LocalWorld.h"

#include <array>

class LocalAdverts : public AdvertSdk {
public:
    explicit LocalAdverts(const LocalWorld& world) : mWorld(world) {}

    void Start(std::string_view key, std::function<void()> onInitialized,
               std::function<void(const AdvertReport&)> onReport) override;
    void Load(AdvertFormat format, std::string_view unit) override;
    bool IsReady(AdvertFormat format) const override { return mIsLoaded[int(format)]; }
    void Show(AdvertFormat format) override;

private:
    void Reward() const;
    void Close(AdvertFormat format) const;

    const LocalWorld& mWorld;
    std::function<void(const AdvertReport&)> mReport;
    std::array<bool, 2> mIsLoaded{};
};
