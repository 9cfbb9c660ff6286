// Tells where the levels lie. The map is a long strip of blocks, stacked upwards. The road runs through them in ten
// ways, again and again, and assets/art/map/points.txt says where the levels stand on each. The landscapes have a cycle
// of their own, so the same road leads through all of them before it comes back to the first. places.txt beside that
// table says what stands beside the road.
//
// Points count from the upper edge of the strip, y upwards, in units of landscapes 720 wide.
#pragma once

#include "engine/base/Geometry.h"

#include <array>
#include <string>
#include <string_view>
#include <vector>

struct MapBlock {
    int kind = 0;                 // the way of the road
    int landscape = 0, visit = 0; // and how often that was seen below
    int start = 0;                // map number of its first level point
    float top = 0, height = 0;
};

class MapBlocks {
public:
    static constexpr int ID_Offset = 40; // a level's map number is its index and this; lower ones are only scenery
    static constexpr int KindCount = 10;
    static constexpr const char* Landscapes[] = {"meadow", "river",  "desert", "forest", "coast",
                                                 "tulips", "autumn", "snow",   "candy",  "clouds"};

    // For each kind, from a table of assets/art/map: x, y from the middle of the block.
    using Points = std::array<std::vector<Vec2>, KindCount>;
    static Points ReadPoints(std::string_view table);

    MapBlocks(Points points, Points places);
    static MapBlocks& GetInstance(); // as the game's tables say

    const std::vector<MapBlock>& GetBlocks() const { return mBlocks; }
    const Points& GetPoints() const { return mPoints; }
    const Points& GetPlaces() const { return mPlaces; }
    float GetHeight() const { return mHeight; }

    Vec2 GetLevelPosition(int levelIndex) const;
    const char* GetLandscape(int levelIndex) const { return Landscapes[FindBlock(levelIndex).landscape]; }
    static std::string GetPlayedLandscape(); // an empty one while no level of the map is played

private:
    void StackUp();
    void AddBlock(int start);
    const MapBlock& FindBlock(int levelIndex) const;

    Points mPoints, mPlaces;
    std::vector<MapBlock> mBlocks; // from the first level on
    float mHeight = 0;
};
