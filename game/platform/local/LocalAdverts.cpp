#include "game/platform/local/LocalAdverts.h"

#include "game/platform/GameInterfaceManager.h"

void LocalAdverts::Start(std::string_view, std::function<void()> onInitialized,
                         std::function<void(const AdvertReport&)> onReport) {
    mReport = std::move(onReport);
    mWorld.Answer(std::move(onInitialized));
}

void LocalAdverts::Load(AdvertFormat format, std::string_view) {
    mWorld.Answer([this, format] {
        mIsLoaded[int(format)] = true;
        mReport({format, AdvertEvent::loaded});
    });
}

void LocalAdverts::Show(AdvertFormat format) {
    mIsLoaded[int(format)] = false;
    if (!mWorld.answers.advertsDisplay)
        return mWorld.Answer([this, format] { mReport({format, AdvertEvent::displayFailed}); });
    mReport({format, AdvertEvent::displayed});
    const bool isVideo = format == AdvertFormat::rewarded;
    if (isVideo) GameInterfaceManager::GetInstance().Receive("ShowVideo_Num_Add", "local");
    mWorld.Choose(mWorld.answers.video, isVideo ? "LocalVideoPanel" : "LocalInterstitialPanel",
                  [this, format, isVideo](LocalChoice choice) {
                      mReport({format, AdvertEvent::revenuePaid, 0.001, "local", "", ""});
                      if (isVideo && choice == LocalChoice::yes) Reward();
                      else Close(format);
                  });
}

void LocalAdverts::Reward() const {
    mReport({AdvertFormat::rewarded, AdvertEvent::rewardReceived});
    mWorld.Choose(mWorld.answers.video, "LocalEndCard", [this](LocalChoice) { Close(AdvertFormat::rewarded); });
}

// When the player isn't asked, the answer has come with its delay already, so the report follows at once.
void LocalAdverts::Close(AdvertFormat format) const {
    const auto report = [this, format] { mReport({format, AdvertEvent::hidden}); };
    if (mWorld.answers.video == LocalChoice::ask) mWorld.Answer(report);
    else report();
}
