// Its picture, and its level points.
#include "game/map/level/MapLandscape.h"

COMPONENT(MapLandscape);

void MapLandscape::SetKind(int kind, const std::vector<Vec2>& points) {
    mImage->picture = "map_" + std::to_string(kind);
    mImage->TakePictureSize();
    PlaceGuests(kind);
    for (const Vec2 point : points) {
        Object* const level = (*mLevelPoint)->Make(GetObject());
        level->position = point;
        mLevels.push_back(level->Get<LevelPoint>());
    }
}

// Where nothing else stands; there is no such place at sea.
void MapLandscape::PlaceGuests(int kind) {
    static const std::vector<Vec2> places[MapBlocks::KindCount] = {
        {{-230, 60}, {100, -120}, {20, 160}},    {{120, -300}, {-250, -100}, {170, 240}},
        {{220, 350}, {70, 160}, {170, -280}},    {},
        {{210, 470}, {-40, -160}, {260, -170}},  {{180, -500}, {-190, -150}, {110, 310}},
        {{-110, -350}, {140, 100}, {220, -170}}, {{-260, 360}, {-30, 440}, {210, -370}},
        {{150, 450}, {-210, 50}, {80, 160}},     {},
    };
    for (std::size_t i = 0; i < mGuests.size(); ++i) {
        mGuests[i]->SetActive(i < places[kind].size());
        if (mGuests[i]->IsActive()) mGuests[i]->position = places[kind][i];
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
