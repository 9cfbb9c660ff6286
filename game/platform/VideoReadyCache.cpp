#include "game/platform/VideoReadyCache.h"

#include "game/app/Only.h"
#include "game/app/native/NativeBridge.h"

VideoReadyCache& VideoReadyCache::GetInstance() { return Only<VideoReadyCache>(); }

bool VideoReadyCache::CheckVideoReady(const std::string& placement) {
    const bool isDefault = placement == "defaultVideoType";
    return mAnswers[placement] = NativeBridge::IsRewardedVideoReady(isDefault ? "" : placement);
}

bool VideoReadyCache::GetCachedVideoReady(const std::string& placement) const {
    const auto found = mAnswers.find(placement);
    return found != mAnswers.end() && found->second;
}
