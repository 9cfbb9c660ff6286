#include "game/editor/map/MapDraft.h"

#include "engine/base/File.h"
#include "game/map/level/MapLandscape.h"
#include "game/map/level/ZazeMap.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <numbers>

static Vec2 Round(Vec2 point) { return {float(std::lround(point.x)), float(std::lround(point.y))}; }

// The road mustn't lie on itself, neither in a bend nor further on, and mustn't leave the screen. Where it meets that of
// the next block it has to run upright, or there would be a notch.
static bool CanRoadRun(const std::vector<Vec2>& way) {
    constexpr float width = 80, edge = (ZazeMap::Width - width) / 2, lean = 3;
    if (std::abs(way[1].x) > lean || std::abs(way.end()[-2].x) > lean) return false;
    for (std::size_t from = 0; from < way.size(); ++from) {
        if (std::abs(way[from].x) > edge) return false;
        for (std::size_t to = from + 2; to < way.size(); ++to) {
            const float turn = float(to - from) * MapLandscape::PieceLength / width; // along the tightest bend
            const float apart = width * std::sin(std::min(turn, std::numbers::pi_v<float> / 2));
            if ((way[to] - way[from]).Length() < apart) return false;
        }
    }
    return true;
}

static bool AreLevelsApart(const std::vector<Vec2>& levels) {
    constexpr float apart = 110;
    for (auto level = levels.begin(); level != levels.end(); ++level)
        if (std::any_of(level + 1, levels.end(), [&](Vec2 other) { return (other - *level).Length() < apart; }))
            return false;
    return true;
}

// No level may lie behind the snowman. To show him, the map scrolls to the one in the middle of his block.
static bool IsSnowmanSeen(const std::vector<Vec2>& levels) {
    const Vec2 middle = ZazeMap::SnowmanPlace + Vec2{0, 80};
    return std::abs(levels[levels.size() / 2].y) <= 60 &&
           std::ranges::none_of(levels, [&](Vec2 level) { return (level - middle).Length() < 140; });
}

static bool IsPlayable(const MapBlocks& map, int kind) {
    const std::vector<Vec2>& levels = map.GetPoints()[std::size_t(kind)];
    const float half = map.GetBlocks()[std::size_t(kind)].height / 2;
    const Rect room{{-298, 52 - half}, {298, half - 68}}; // keeps a level with its stars off the next block
    if (!std::ranges::all_of(levels, [&](Vec2 level) { return room.Contains(level); })) return false;
    if (std::ranges::adjacent_find(levels, std::ranges::greater_equal(), &Vec2::y) != levels.end()) return false;

    constexpr float buttons = 230; // lie over the lower end of the map, and mustn't hide the first level
    if (map.GetLevelPosition(0).y + map.GetHeight() < buttons) return false;
    if (kind == ZazeMap::SnowmanKind && !IsSnowmanSeen(levels)) return false;
    return AreLevelsApart(levels) && CanRoadRun(MapLandscape::MakeRoad(levels, 2 * half));
}

bool MapDraft::TryLevel(int kind, std::size_t level, Vec2 point) {
    MapBlocks::Points points = mMap.GetPoints();
    points[std::size_t(kind)][level] = Round(point);
    MapBlocks moved(std::move(points), mMap.GetPlaces());
    if (!IsPlayable(moved, kind)) return false;
    mMap = std::move(moved);
    return true;
}

void MapDraft::MoveLevel(int kind, std::size_t level, Vec2 to) {
    const auto approach = [&](Vec2 from, Vec2 end) {
        float way = 0;
        for (float step = 1; step > 0.001f; step /= 2)
            if (way + step <= 1 && TryLevel(kind, level, Lerp(from, end, way + step))) way += step;
        return mMap.GetPoints()[std::size_t(kind)][level];
    };
    Vec2 at = approach(mMap.GetPoints()[std::size_t(kind)][level], to);
    at = approach(at, {to.x, at.y}); // where the straight way ends, it slides along
    approach(at, {at.x, to.y});
}

void MapDraft::MovePlace(int kind, std::size_t place, Vec2 to) {
    const bool isLandmark = place < MapLandscape::LandmarkPlaces; // a stream runs above it
    const Rect room{{-330, -620}, {330, isLandmark ? 390.f : 520.f}};
    MapBlocks::Points places = mMap.GetPlaces();
    places[std::size_t(kind)][place] = Round(Max(room.min, Min(room.max, to)));
    mMap = MapBlocks(mMap.GetPoints(), std::move(places));
}

// The first line says what the table is for. What somebody else has changed meanwhile stays, unless both have.
static bool SaveTable(const std::filesystem::path& path, const MapBlocks::Points& points, MapBlocks::Points& saved) {
    const std::string old = ReadFile(path).value_or("");
    if ((points != saved || old.empty()) && MapBlocks::ReadPoints(old) != points) {
        std::string table = old.starts_with('#') ? old.substr(0, old.find('\n') + 1) : "";
        for (std::size_t kind = 0; kind < points.size(); ++kind) {
            if (points[kind].empty()) continue;
            table += fmt::format("{}:", kind);
            for (const Vec2 point : points[kind]) table += fmt::format(" {},{}", point.x, point.y);
            table += '\n';
        }
        if (!WriteFile(path, table)) return false;
    }
    saved = points;
    return true;
}

bool MapDraft::Save(const std::filesystem::path& folder) {
    return SaveTable(folder / "points.txt", mMap.GetPoints(), mSavedPoints) &&
           SaveTable(folder / "places.txt", mMap.GetPlaces(), mSavedPlaces);
}
