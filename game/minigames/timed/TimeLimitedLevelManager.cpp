// The files of these levels are drawn in assets/levels like all others.
#include "game/minigames/timed/TimeLimitedLevelManager.h"

#include "game/app/Only.h"
#include "game/app/levels/LevelFiles.h"

static constexpr int firstFile = 21001, seconds[] = {60, 90};

TimeLimitedLevelManager& TimeLimitedLevelManager::GetInstance() { return Only<TimeLimitedLevelManager>(); }

void TimeLimitedLevelManager::Init() {
    mLevels.clear();
    for (const int limit : seconds) {
        LevelInfo level;
        level.mIndex = int(mLevels.size());
        level.mLevelText = std::to_string(level.mIndex + 1);
        level.mFileName = LevelFiles::GetLevelName(firstFile + level.mIndex);
        level.mGuideFileName = LevelFiles::GetGuideName(firstFile + level.mIndex);
        level.mKind = LevelKind::time_limited_level;
        level.mTimeLimit = limit;
        mLevels.push_back(level);
    }
}

LevelInfo* TimeLimitedLevelManager::GetLevel(int index) {
    return unsigned(index) < mLevels.size() ? &mLevels[std::size_t(index)] : nullptr;
}

bool TimeLimitedLevelManager::HasFile(int number) {
    return number >= firstFile && number < firstFile + int(std::size(seconds));
}
