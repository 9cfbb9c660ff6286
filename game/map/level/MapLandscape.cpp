#include "game/map/level/MapLandscape.h"

#include "engine/picture/Pictures.h"
#include "game/app/decor/Seasons.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <numbers>
#include <numeric>

COMPONENT(MapLandscape);

static constexpr float Lap = 5; // of a road over the next one, so that there is no gap, however it leans there

static const std::vector<Vec2>& GetPlaces(int kind) { return MapBlocks::GetInstance().GetPlaces()[std::size_t(kind)]; }

// The name of a landscape's picture, or none: not every landscape has each.
static std::string FindPiece(const std::string& landscape, const char* piece) {
    const std::string name = landscape + piece;
    return Pictures::GetInstance().Has(name) ? name : "";
}

void MapLandscape::SetKind(int kind) {
    mKind = kind;
    AddScenery();
    for (const Vec2 point : MapBlocks::GetInstance().GetPoints()[std::size_t(kind)]) {
        Object* const level = (*mLevelPoint)->Make(GetObject());
        level->position = point;
        mLevels.push_back(level->Get<LevelPoint>());
    }
}

void MapLandscape::AddScenery() {
    const std::vector<Vec2>& places = GetPlaces(mKind);
    std::vector<std::size_t> order(places.size());
    std::iota(order.begin(), order.end(), 0u);
    std::ranges::sort(order, std::greater(), [&](std::size_t i) { return places[i].y; }); // the nearest comes last
    mScenery.resize(places.size());
    for (const std::size_t i : order) {
        Object& thing = mThings->AddChild("thing");
        thing.pivot = {0.5f, 0.1f}; // on the ground
        thing.position = places[i];
        mScenery[i] = &thing.Add<Image>();
    }
}

void MapLandscape::Show(const MapBlock& block, const MapBlock* above) {
    if (GetObject().IsActive() && mStart == block.start) return;
    mStart = block.start;
    GetObject().SetSize({GetObject().GetSize().x, block.height});
    GetObject().SetAnchoredPosition({0, block.top - block.height / 2});
    const std::string landscape = MapBlocks::Landscapes[block.landscape];
    mGround->picture = landscape + "_ground";
    mGround->fill = block.height / mGround->GetObject().GetSize().y;
    mScatter->picture = landscape + "_scatter";
    const std::string next = MapBlocks::Landscapes[above ? above->landscape : block.landscape];
    mEdge->GetObject().SetActive(next != landscape);
    mEdge->picture = next + "_edge";
    LayRoad(landscape, next);
    Furnish(landscape, block.visit);
    LayStream(landscape, (block.visit + 1) % LandmarkPlaces);
    PlaceGuests();
    mNight->SetActive(Seasons::IsOn(Season::halloween));
    GetObject().SetActive(true);
    RefreshLevels();
}

std::vector<Vec2> MapLandscape::MakeRoad(const std::vector<Vec2>& levels, float height) {
    std::vector<Vec2> points{{0, -height / 2 - Lap}};
    points.insert(points.end(), levels.begin(), levels.end());
    points.push_back({0, height / 2 + Lap});
    return MakeWay(points, PieceLength);
}

void MapLandscape::LayRoad(const std::string& landscape, const std::string& next) {
    mWay = MakeRoad(MapBlocks::GetInstance().GetPoints()[std::size_t(mKind)], GetObject().GetSize().y);
    std::vector<Vec2> within = mWay;
    if (next == landscape) within.back().y -= 2 * Lap;
    else within.pop_back(); // the next land lies over its end, and may have no verge
    mVerge->picture = mVerge->nextPicture = FindPiece(landscape, "_verge");
    mVerge->SetWay(within);
    mRoad->picture = landscape + "_road";
    mRoad->nextPicture = next + "_road";
    mRoad->SetWay(mWay);
    LayLanding(next != landscape ? next : "");
}

// The verge of the next landscape begins below its edge, with a round end.
void MapLandscape::LayLanding(const std::string& next) {
    mNextVerge->nextPicture = FindPiece(next, "_verge");
    mNextVerge->SetWay(mWay);
    mLanding->picture = FindPiece(next, "_landing");
    const std::size_t first = mWay.size() - 1 - RoadStrip::NextPieces;
    const Vec2 ahead = mWay.back() - mWay[first - RoadStrip::NextPieces]; // as the strip turns there
    mLanding->GetObject().position = mWay[first];
    mLanding->GetObject().rotation = -std::atan2(ahead.x, ahead.y) * 180 / std::numbers::pi_v<float>;
}

// The things beside the road change with every visit, and no landmark stands twice beside the same road.
void MapLandscape::Furnish(const std::string& landscape, int visit) {
    constexpr int landmarks = 4, groups = 4, others = 3; // drawn for each landscape
    for (int i = 0; i < int(mScenery.size()); ++i) {
        const bool isLandmark = i == visit % LandmarkPlaces, isGroup = !isLandmark && i < LandmarkPlaces + GroupPlaces;
        std::string thing = "_bit_" + std::to_string((i + visit) % others + 1);
        if (isLandmark) thing = "_mark_" + std::to_string(visit % landmarks + 1);
        if (isGroup) thing = "_group_" + std::to_string((i + visit + visit / groups) % groups + 1);
        Image& image = *mScenery[std::size_t(i)];
        image.picture = landscape + thing;
        image.TakePictureSize();
        const float size = isGroup && i < LandmarkPlaces ? 1.3f : 1; // it fills the place of a landmark
        const bool isTurned = !isLandmark && (i + visit) % 2;
        image.GetObject().scale = {isTurned ? -size : size, size};
        image.GetObject().SetActive(true);
    }
}

// The stream runs from one side to the other, where a landmark has left room. A bridge carries the road over it.
void MapLandscape::LayStream(const std::string& landscape, int freePlace) {
    const std::string crossed = mScenery.empty() ? "" : landscape;
    mStream->picture = mStream->nextPicture = FindPiece(crossed, "_stream");
    mBridge->picture = mBridge->nextPicture = FindPiece(crossed, "_bridge");
    if (mStream->picture.empty()) return;

    const float middle = GetPlaces(mKind)[std::size_t(freePlace)].y + 100, half = 64;
    const auto getHeight = [&](float x) { return middle + 20 * std::sin(x / 105); };
    std::vector<Vec2> stream;
    for (float x = -384; x <= 384; x += PieceLength) stream.push_back({x, getHeight(x)});
    const auto isWet = [&](Vec2 at) { return std::abs(at.y - getHeight(at.x)) < half + PieceLength / 2; };
    const auto from = std::ranges::find_if(mWay, isWet); // the road may come back to the bank and leave it again
    const auto to = std::find_if(mWay.rbegin(), mWay.rend(), isWet).base();
    mStream->SetWay(std::move(stream));
    mBridge->SetWay({from, std::max(from, to)});
    for (Image* thing : mScenery) {
        const Vec2 place = thing->GetObject().position;
        const float above = place.y - getHeight(place.x), height = 90;
        if (above < half + 10 && above > -half - height) thing->GetObject().SetActive(false);
    }
}

// Guests take the places of groups.
void MapLandscape::PlaceGuests() {
    for (std::size_t i = 0; i < mGuests.size(); ++i) {
        const bool hasPlace =
            LandmarkPlaces + i < mScenery.size() && mScenery[LandmarkPlaces + i]->GetObject().IsActive();
        Object& guest = *mGuests[i];
        guest.SetActive(hasPlace && Pictures::GetInstance().IsDressed("guest_" + std::to_string(i + 1)));
        if (!guest.IsActive()) continue;
        Object& group = mScenery[LandmarkPlaces + i]->GetObject();
        guest.position = group.position + Vec2{0, guest.GetSize().y / 2};
        group.SetActive(false);
    }
}

void MapLandscape::RefreshLevels() {
    for (std::size_t i = 0; i < mLevels.size(); ++i) mLevels[i]->SetNumber(mStart + int(i));
}
