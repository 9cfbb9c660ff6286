#include "game/map/level/RoadStrip.h"

#include "engine/picture/Painter.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/Element.h"
#include "engine/scene/Template.h"

#include <algorithm>
#include <cmath>

COMPONENT(RoadStrip);

void RoadStrip::Read(Element& element) {
    Drawable::Read(element);
    pieces = element.Int("pieces", pieces);
    lip = element.Number("lip", lip);
    upright = element.Flag("upright", upright);
}

static std::shared_ptr<const Picture> FindLoaded(const std::string& name) {
    const auto found = name.empty() ? nullptr : Pictures::GetInstance().Find(name);
    return found && found->texture->Get() ? found : nullptr;
}

void RoadStrip::Draw(Painter& painter) const {
    const auto shown = FindLoaded(picture), next = FindLoaded(nextPicture);
    const auto draw = [&](std::size_t i, Vec2 offset, Color tint) {
        if (const Picture* const piece = (i + 1 + NextPieces < mWay.size() ? shown : next).get())
            DrawPiece(painter, *piece, i, offset, tint);
    };
    if (lip > 0) // but for the first piece, which begins where another strip ends
        for (std::size_t i = 1; i + 1 < mWay.size(); ++i) draw(i, {0, -lip}, {0.72f, 0.64f, 0.6f});
    for (std::size_t i = 0; i + 1 < mWay.size(); ++i) draw(i, {}, {});
}

void RoadStrip::DrawPiece(Painter& painter, const Picture& piece, std::size_t index, Vec2 offset, Color tint) const {
    const float half = piece.inner.Size().x / 2;
    const std::size_t last = mWay.size() - 1, reach = std::size_t(half / (mWay[1] - mWay[0]).Length());
    const auto getSide = [&](std::size_t i) { // a wide strip turns slowly, or it would lie across itself in close bends
        if (upright && (i == 0 || i == last)) return Vec2{half, 0};
        const std::size_t way = std::max<std::size_t>(std::min({reach, i, last - i}), 1);
        const Vec2 ahead = mWay[std::min(i + way, last)] - mWay[i - std::min(i, way)];
        return Vec2{ahead.y, -ahead.x} * (half / ahead.Length());
    };
    const Vec2 from = mWay[index] + offset, to = mWay[index + 1] + offset;
    const Vec2 first = getSide(index), next = getSide(index + 1);
    const float place = float(index % std::size_t(pieces)) / float(pieces);
    const Vec2 lower = piece.part.At({0, 1 - place}), upper = piece.part.At({1, 1 - place - 1 / float(pieces)});
    painter.SetColor(tint);
    painter.Add(piece.texture->Get(), {from - first, from + first, to + next, to - next},
                {{lower, {upper.x, lower.y}, upper, {lower.x, upper.y}}});
}

// Between two points x follows y in a cubic curve, which has the same slope on both sides of a point.
static Vec2 GetWayPoint(const std::vector<Vec2>& points, std::size_t i, float t) {
    const auto getSlope = [&](std::size_t at) {
        if (at == 0 || at + 1 == points.size()) return 0.f;
        const Vec2 around = points[at + 1] - points[at - 1];
        return around.x / around.y;
    };
    const Vec2 from = points[i], to = points[i + 1];
    const float height = to.y - from.y, s = 1 - t;
    const float x = (1 + 2 * t) * s * s * from.x + t * t * (3 - 2 * t) * to.x +
                    height * (t * s * s * getSlope(i) - t * t * s * getSlope(i + 1));
    return {x, from.y + t * height};
}

std::vector<Vec2> MakeWay(const std::vector<Vec2>& points, float step) {
    constexpr int parts = 24;
    std::vector<Vec2> fine;
    for (std::size_t i = 0; i + 1 < points.size(); ++i)
        for (int part = 0; part < parts; ++part) fine.push_back(GetWayPoint(points, i, float(part) / parts));
    fine.push_back(points.back());

    std::vector<float> lengths{0};
    for (std::size_t i = 1; i < fine.size(); ++i) lengths.push_back(lengths.back() + (fine[i] - fine[i - 1]).Length());
    const int count = std::max(1, int(std::lround(lengths.back() / step)));
    std::vector<Vec2> way{fine.front()};
    for (int i = 1; i < count; ++i) {
        const float wanted = lengths.back() * float(i) / float(count);
        const auto after = std::size_t(std::ranges::lower_bound(lengths, wanted) - lengths.begin());
        const float t = (wanted - lengths[after - 1]) / (lengths[after] - lengths[after - 1]);
        way.push_back(Lerp(fine[after - 1], fine[after], t));
    }
    way.push_back(fine.back());
    return way;
}
