#include "engine/picture/Image.h"

#include "engine/picture/Painter.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

#include <algorithm>
#include <cmath>
#include <numbers>

COMPONENT(Image);

static constexpr const char* FillNames[] = {"left", "right", "bottom", "top", "clockwise", "anticlockwise"};

void Image::Read(Element& element) {
    Drawable::Read(element);
    picture = element.Text("picture");
    keepsShape = element.Flag("keepsShape", keepsShape);
    fill = element.Number("fill", fill);
    fillFrom = element.Choice("fillFrom", FillNames, fillFrom);
    repeats = element.Flag("repeats", repeats);
    // Where the anchors span the parent, the size comes from there, perhaps only later.
    const Vec2 own = Vec2{1, 1} - GetObject().GetAnchorSpan();
    if (const Picture* const shown = GetObject().GetSize() == Vec2{} ? GetPicture() : nullptr)
        GetObject().SetSize(shown->size * own);
}

void Image::CopyLook(Object& object) const { CopyTo(object.Add<Image>()); }

void Image::CopyTo(Image& copy) const {
    copy.SetColors(*this);
    copy.picture = picture;
    copy.overridePicture = overridePicture;
    copy.keepsShape = keepsShape;
    copy.fill = fill;
    copy.fillFrom = fillFrom;
    copy.repeats = repeats;
    copy.offset = offset;
    copy.repeatScale = repeatScale;
}

const Picture* Image::GetPicture() const {
    Pictures& pictures = Pictures::GetInstance();
    const std::string& name = overridePicture.empty() ? picture : overridePicture;
    if (mFoundName != name || mFoundVersion != pictures.GetVersion()) {
        mFoundName = name;
        mFoundVersion = pictures.GetVersion();
        mFound = name.empty() ? nullptr : pictures.Find(name);
    }
    return mFound.get();
}

void Image::TakePictureSize() {
    if (const Picture* const shown = GetPicture()) GetObject().SetSize(shown->size);
}

Rect Image::GetPlace() const {
    const Rect rect = GetObject().GetRect();
    if (!keepsShape) return rect;
    const Vec2 size = mFound->size, room = rect.Size();
    const Vec2 half = size * (0.5f * std::min(room.x / size.x, room.y / size.y));
    return {rect.Center() - half, rect.Center() + half};
}

void Image::Draw(Painter& painter) const {
    if (fill <= 0 || !GetPicture() || !mFound->texture->Get()) return; // or its texture is damaged
    const Rect place = GetPlace();
    if (repeats) DrawRepeated(painter, place);
    else if (fill < 1 && fillFrom >= FillFrom::Clockwise) DrawWedge(painter, place);
    else if (mFound->IsNineSlice()) DrawSlices(painter, GetFilled(place));
    else DrawPart(painter, place, GetFilled(place));
}

Rect Image::GetFilled(Rect place) const {
    const Vec2 part = place.At({std::min(fill, 1.f), std::min(fill, 1.f)}), rest = place.min + place.max - part;
    if (fillFrom == FillFrom::Left) place.max.x = part.x;
    if (fillFrom == FillFrom::Right) place.min.x = rest.x;
    if (fillFrom == FillFrom::Bottom) place.max.y = part.y;
    if (fillFrom == FillFrom::Top) place.min.y = rest.y;
    return place;
}

// Where a point of a place lies in the part of the texture that fills it.
static Vec2 ToTexture(Vec2 point, const Rect& place, const Rect& part) {
    const Vec2 way = point - place.min, size = place.Size();
    return part.At({way.x / size.x, 1 - way.y / size.y});
}

// A picture may have empty edges. This is where the rest of it lies when the whole picture fills a place.
static Rect GetInner(const Picture& picture, const Rect& place) {
    const Vec2 unit{1 / picture.size.x, 1 / picture.size.y};
    return {place.At(picture.inner.min * unit), place.At(picture.inner.max * unit)};
}

void Image::DrawPart(Painter& painter, Rect place, const Rect& clip) const {
    place = GetInner(*mFound, place);
    const Rect seen{Max(place.min, clip.min), Min(place.max, clip.max)};
    if (seen.min.x >= seen.max.x || seen.min.y >= seen.max.y) return;
    const Vec2 lowerLeft = ToTexture(seen.min, place, mFound->part),
               upperRight = ToTexture(seen.max, place, mFound->part);
    painter.Add(mFound->texture->Get(), seen, {{lowerLeft.x, upperRight.y}, {upperRight.x, lowerLeft.y}});
}

// The four lines that cut a nine-slice picture into three, in one direction.
static std::array<float, 4> Cut(float from, float to, float first, float last) {
    const float fits = std::min(1.f, std::abs(to - from) / (first + last)), sign = to < from ? -1.f : 1.f;
    return {from, from + sign * first * fits, to - sign * last * fits, to};
}

void Image::DrawSlices(Painter& painter, const Rect& place) const {
    const Rect &border = mFound->border, &part = mFound->part;
    const Vec2 scale = part.Size() * Vec2{1 / mFound->size.x, 1 / mFound->size.y};
    const Vec2 min = border.min * scale, max = border.max * scale;
    const auto x = Cut(place.min.x, place.max.x, border.min.x, border.max.x);
    const auto y = Cut(place.min.y, place.max.y, border.min.y, border.max.y);
    const auto u = Cut(part.min.x, part.max.x, min.x, max.x);
    const auto v = Cut(part.max.y, part.min.y, min.y, max.y);
    const TextureId texture = mFound->texture->Get();
    for (std::size_t row = 0; row < 3; ++row)
        for (std::size_t column = 0; column < 3; ++column)
            if (x[column] != x[column + 1] && y[row] != y[row + 1])
                painter.Add(texture, {{x[column], y[row]}, {x[column + 1], y[row + 1]}},
                            {{u[column], v[row + 1]}, {u[column + 1], v[row]}});
}

// Fills like a clock's hand: with triangles around the middle, from one corner to the next.
void Image::DrawWedge(Painter& painter, const Rect& place) const {
    constexpr float turn = 2 * std::numbers::pi_v<float>;
    const Rect inner = GetInner(*mFound, place);
    const Vec2 center = place.Center();
    const float side = fillFrom == FillFrom::Clockwise ? 1.f : -1.f;
    const auto getEdge = [&](float angle) { // from above, to the filled side
        const Vec2 way{side * std::sin(angle), std::cos(angle)};
        const float x = ((way.x > 0 ? inner.max.x : inner.min.x) - center.x) / way.x;
        const float y = ((way.y > 0 ? inner.max.y : inner.min.y) - center.y) / way.y;
        return center + way * std::max(0.f, std::min(way.x == 0 ? y : x, way.y == 0 ? x : y));
    };
    std::array<float, 5> stops{turn};
    for (int i = 0; i < 4; ++i) {
        const Vec2 way = inner.At({float(i & 1), float(i >> 1)}) - center;
        const float angle = std::atan2(side * way.x, way.y);
        stops[std::size_t(i) + 1] = angle < 0 ? angle + turn : angle;
    }
    std::ranges::sort(stops);
    float from = 0;
    for (const float stop : stops) {
        const float to = std::min(stop, fill * turn);
        if (to <= from) continue;
        const Painter::Corners places{center, center, getEdge(from), getEdge(to)};
        Painter::Corners points;
        std::ranges::transform(places, points.begin(), [&](Vec2 at) { return ToTexture(at, inner, mFound->part); });
        painter.Add(mFound->texture->Get(), places, points);
        from = to;
    }
}

void Image::DrawRepeated(Painter& painter, const Rect& place) const {
    const Vec2 size = mFound->size * repeatScale, filled = place.Size();
    if (size.x <= 0 || size.y <= 0) return;
    const Vec2 moved{offset.x - std::floor(offset.x), offset.y - std::floor(offset.y)};
    for (float y = (moved.y - 1) * size.y; y < filled.y; y += size.y)
        for (float x = (moved.x - 1) * size.x; x < filled.x; x += size.x) {
            const Vec2 corner = place.min + Vec2{x, y};
            DrawPart(painter, {corner, corner + size}, place);
        }
}
