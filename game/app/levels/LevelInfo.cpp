// After enough fails, a level is played from an easier file, if there is one.
#include "game/app/levels/LevelInfo.h"

#include "game/app/levels/LevelFiles.h"

std::string LevelInfo::ChooseLevelFile() const {
    for (auto threshold = mVariantThresholds.rbegin(); threshold != mVariantThresholds.rend(); ++threshold) {
        const std::string variant = mFileName + "_" + std::to_string(*threshold);
        if (*threshold <= mFailCount && LevelFiles::Has(variant)) return variant;
    }
    return mFileName;
}

bool LevelInfo::HasRevisedVariant() const { return ChooseLevelFile() != mFileName; }
