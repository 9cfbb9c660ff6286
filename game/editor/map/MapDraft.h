// The map while a designer moves what stands there. No move spoils it: a level stops where the road couldn't run any
// more, and where two levels would lie on one another.
#pragma once

#include "game/map/level/MapBlocks.h"

#include <filesystem>

class MapDraft {
public:
    explicit MapDraft(MapBlocks& map) : mMap(map), mSavedPoints(map.GetPoints()), mSavedPlaces(map.GetPlaces()) {}

    // As far as there is room, in every block of this kind.
    void MoveLevel(int kind, std::size_t level, Vec2 to);
    void MovePlace(int kind, std::size_t place, Vec2 to); // of what stands beside the road

    bool IsSaved() const { return mMap.GetPoints() == mSavedPoints && mMap.GetPlaces() == mSavedPlaces; }
    bool Save(const std::filesystem::path& folder); // false when a table can't be written; then nothing is lost
    void Forget() { mMap = MapBlocks(mSavedPoints, mSavedPlaces); } // what isn't saved

private:
    bool TryLevel(int kind, std::size_t level, Vec2 point);

    MapBlocks& mMap;
    MapBlocks::Points mSavedPoints, mSavedPlaces;
};
