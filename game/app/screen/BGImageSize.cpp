// How large, and what is shown.
#include "game/app/screen/BGImageSize.h"

#include "engine/Object.h"
#include "engine/Template.h"
#include "game/app/CurrentLevel.h"
#include "game/app/Named.h"

#include <algorithm>

COMPONENT(BGImageSize);
ENTER(BGImageSize, RefreshSprite);

void BGImageSize::FitToParent() {
    const Vec2 size = GetObject().GetParent()->GetSize();
    const float scale = std::max(size.x / 720, size.y / 1280);
    GetObject().scale = {scale, scale};
}

void BGImageSize::RefreshSprite() {
    const bool isTimed = CurrentLevel::mLevelInfo && CurrentLevel::mLevelInfo->mKind == LevelKind::time_limited_level;
    overridePicture = isTimed ? "white" : "";
    color = isTimed ? Color{0, 0, 0} : Color();
}
