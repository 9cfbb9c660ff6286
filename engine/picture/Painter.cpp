#include "engine/picture/Painter.h"

#include "engine/picture/Drawable.h"
#include "engine/picture/Look.h"
#include "engine/render/DistanceField.h"

#include <algorithm>
#include <cmath>

static std::uint8_t ToByte(float part) { return std::uint8_t(std::clamp(part, 0.f, 1.f) * 255 + 0.5f); }

Painter::Painter(const Drawable& drawable, const Look& look, const Mask::Place* mask)
    : mToFrame(look.toFrame), mColor(drawable.color) {
    mColor.a *= look.alpha;
    mVertex.grey = ToByte(drawable.grey);
    mVertex.flash = ToByte(drawable.flash);
    SetColor({});
    mState.scissor = look.scissor;
    if (!mask) return;
    mVertex.masked = 255;
    mState.mask = mask->stencil;
}

void Painter::SetColor(Color color, bool isLight) {
    mAlpha = std::clamp(mColor.a * color.a, 0.f, 1.f);
    const auto shade = [&](float part) { return ToByte(std::min(part, 1.f) * mAlpha); };
    mVertex.rgba = {shade(mColor.r * color.r), shade(mColor.g * color.g), shade(mColor.b * color.b),
                    shade(isLight ? 0 : 1)};
}

void Painter::Add(TextureId texture, const Corners& places, const Corners& points) { AddQuad(texture, places, points); }

void Painter::Add(TextureId texture, const Rect& place, const Rect& part) {
    AddQuad(texture, {place.min, Vec2{place.max.x, place.min.y}, place.max, Vec2{place.min.x, place.max.y}},
            {Vec2{part.min.x, part.max.y}, part.max, Vec2{part.max.x, part.min.y}, part.min});
}

void Painter::AddQuad(TextureId texture, const Corners& places, const Corners& points) {
    if (mAlpha == 0) return;
    Quad quad;
    for (int i = 0; i < 4; ++i) {
        const Vec2 place = mToFrame * places[i];
        quad[i] = mVertex;
        quad[i].x = place.x;
        quad[i].y = place.y;
        quad[i].u = points[i].x;
        quad[i].v = points[i].y;
    }
    mState.texture = texture;
    if (opaque && mAlpha == 1 && !mVertex.masked) Renderer::GetInstance().ForgetHidden(mState.scissor, quad);
    Renderer::GetInstance().Draw(mState, quad);
}

Painter Painter::ForShapes(float pixel, float grow) const {
    const Vec2 x = mToFrame.xAxis, y = mToFrame.yAxis;
    const float scale = std::sqrt(std::abs(x.x * y.y - x.y * y.x)); // pixels of the frame in a unit
    const float step = DistanceField::step / pixel;
    const float softness = std::min(step / scale, 1.f);
    const float edge = std::max(DistanceField::edge - grow * step, softness / 2); // the texture ends there

    // The texture reaches as far as the widest outline needs. Of that only what can be seen is drawn, and half a pixel
    // more, since what is read lies between pixels.
    const float reach = (DistanceField::edge - edge + softness / 2) / DistanceField::step + 0.5f;

    Painter shapes = *this;
    shapes.mSpare = std::max(0.f, DistanceField::outside - reach) * pixel;
    shapes.mVertex.edge = std::uint16_t(edge * 65535);
    shapes.mVertex.softness = std::uint16_t(softness * 65535);
    shapes.mColor = {1, 1, 1, scale > 0 ? mColor.a : 0};
    return shapes;
}

void Painter::AddShape(TextureId texture, const Rect& place, const Rect& part) {
    const Vec2 cut{mSpare, mSpare}, size = place.Size();
    const Vec2 partCut = part.Size() * Vec2{mSpare / size.x, mSpare / size.y};
    Add(texture, Rect{place.min + cut, place.max - cut}, Rect{part.min + partCut, part.max - partCut});
}
