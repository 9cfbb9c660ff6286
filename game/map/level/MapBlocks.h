// Where the levels lie. The map is a long strip of landscapes, stacked upwards; ten of them repeat, and
// assets/art/map/points.txt says where the levels stand on each.
//
// Points count from the upper edge of the strip, y upwards, in units of landscapes 720 wide.
#pragma once

#include "engine/Geometry.h"

#include <string_view>
#include <vector>

struct MapBlock {
    int kind = 0;  // the landscape
    int start = 0; // map number of its first level point
    float top = 0, height = 0;
};

class MapBlocks {
public:
    static constexpr int ID_Offset = 40; // a level's map number is its index and this; lower ones are only scenery
    static constexpr int KindCount = 10;

    MapBlocks(std::string_view points, int levelCount);

    const std::vector<MapBlock>& GetBlocks() const { return mBlocks; }
    const std::vector<Vec2>& GetPoints(int kind) const { return mPoints[std::size_t(kind)]; } // from the middle
    float GetHeight() const { return mHeight; }

    Vec2 GetLevelPosition(int levelIndex) const;

private:
    void ReadPoints(std::string_view text);
    void StackUp(int levelCount);

    std::vector<Vec2> mPoints[KindCount];
    std::vector<MapBlock> mBlocks; // from the first level on
    float mHeight = 0;
};
