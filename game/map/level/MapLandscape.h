// A landscape of the map with the levels on it. There is one of each kind, which moves to wherever its kind is seen.
#pragma once

#include "engine/Image.h"
#include "engine/Part.h"
#include "game/map/level/LevelPoint.h"
#include "game/map/level/MapBlocks.h"

#include <vector>

class MapLandscape : public Component {
public:
    void SetKind(int kind, const std::vector<Vec2>& points);
    void Show(const MapBlock& block);
    void RefreshLevels();

private:
    PART(Image, mImage);
    PARTS(Object, mGuests); // who comes in some seasons
    VALUE(const Template*, mLevelPoint);

    void PlaceGuests(int kind);

    std::vector<LevelPoint*> mLevels;
    int mStart = 0; // map number of the first
};
