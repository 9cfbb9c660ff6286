// The life of an advert.
#include "game/platform/local/LocalAdverts.h"

#include "game/platform/GameInterfaceManager.h"

void LocalAdverts::Start(std::string_view, std::function<void()> onInitialized,
                         std::function<void(const AdvertReport&)> onReport) {
    mReport = std::move(onReport);
    if (mWorld.answers.advertsStart) mWorld.Answer(std::move(onInitialized));
}

void LocalAdverts::Load(AdvertFormat format, std::string_view) {
    mWorld.Answer([this, format] {
        const bool isLoaded = mIsLoaded[int(format)] = mWorld.answers.advertsLoad;
        mReport({format, isLoaded ? AdvertEvent::loaded : AdvertEvent::loadFailed});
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
                  [this, format](LocalChoice choice) { Finish(format, choice == LocalChoice::yes); });
}

void LocalAdverts::Finish(AdvertFormat format, bool isWatched) const {
    mReport({format, AdvertEvent::revenuePaid, 0.001, "local", "", ""});
    if (isWatched && format == AdvertFormat::rewarded) mReport({format, AdvertEvent::rewardReceived});
    mReport({format, AdvertEvent::hidden});
}
