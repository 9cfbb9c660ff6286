// Its picture, and its level points.
#include "game/map/level/MapLandscape.h"

static const ComponentType<MapLandscape> type("MapLandscape");

void MapLandscape::SetKind(int kind, const std::vector<Vec2>& points) {
    mImage->picture = "map_" + std::to_string(kind);
    mImage->TakePictureSize();
    for (const Vec2 point : points) {
        Object* const level = (*mLevelPoint)->Make(GetObject());
        level->position = point;
        mLevels.push_back(level->Get<LevelPoint>());
    }
}

void MapLandscape::Show(const MapBlock& block) {
    if (GetObject().IsActive() && mStart == block.start) return;
    mStart = block.start;
    GetObject().SetAnchoredPosition({0, block.top - block.height / 2});
    GetObject().SetActive(true);
    RefreshLevels();
}

void MapLandscape::RefreshLevels() {
    for (std::size_t i = 0; i < mLevels.size(); ++i) mLevels[i]->SetNumber(mStart + int(i));
}
