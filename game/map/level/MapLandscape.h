// A block of the map with the levels on it. There is one of each kind, which moves to wherever its kind is seen, and
// takes on the landscape there.
//
// Beside the road stand a landmark, groups and small things. Which of a landscape's they are follows from how often it
// was seen below, so that no two places of the map look the same.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "game/map/level/LevelPoint.h"
#include "game/map/level/MapBlocks.h"
#include "game/map/level/RoadStrip.h"

#include <string>
#include <vector>

class MapLandscape : public Component {
public:
    // The first places beside a road are for landmarks, the next ones for groups, and the rest for small things.
    static constexpr int LandmarkPlaces = 2, GroupPlaces = 5;
    static constexpr float PieceLength = 24; // as long as the pictures of roads and streams

    static std::vector<Vec2> MakeRoad(const std::vector<Vec2>& levels, float height); // through a block so high

    void SetKind(int kind);
    void Show(const MapBlock& block, const MapBlock* above);
    void RefreshLevels();

private:
    PART(Image, mGround);
    PART(Image, mScatter);
    PART(Image, mEdge); // of the next landscape
    PART(RoadStrip, mStream);
    PART(RoadStrip, mVerge);
    PART(RoadStrip, mNextVerge);
    PART(Image, mLanding);
    PART(RoadStrip, mRoad);
    PART(RoadStrip, mBridge);
    PART(Object, mThings);
    PART(Object, mNight);   // at Halloween it is dark, but for guests and levels
    PARTS(Object, mGuests); // figures that come in some seasons
    VALUE(const Template*, mLevelPoint);

    void AddScenery();
    void LayRoad(const std::string& landscape, const std::string& next);
    void LayLanding(const std::string& next);
    void LayStream(const std::string& landscape, int freePlace);
    void Furnish(const std::string& landscape, int visit);
    void PlaceGuests();

    int mKind = 0;
    std::vector<Vec2> mWay;
    std::vector<Image*> mScenery; // in the order of their places
    std::vector<LevelPoint*> mLevels;
    int mStart = -1; // map number of the first
};
