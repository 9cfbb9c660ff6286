// Turns what a Drawable paints, in the space of its object, into quads for the renderer.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/picture/Mask.h"
#include "engine/render/Renderer.h"

#include <array>

class Drawable;
struct Look;

class Painter {
public:
    Painter(const Drawable& drawable, const Look& look, const Mask::Place* mask);

    bool opaque = false; // whether nothing shines through the pictures that follow, unless they are faded

    // The colour of what follows, multiplied with that of the drawable. Light brightens what lies below, instead of
    // covering it.
    void SetColor(Color color, bool isLight = false);

    // Adds a rectangle in the object's own space, whose origin is its pivot, filled with a part of a texture. Parts run
    // from the texture's upper-left corner, {0, 0}, to {1, 1}.
    void Add(TextureId texture, const Rect& place, const Rect& part);

    // The same for any four corners, each next to the one before, and their points in the texture.
    using Corners = std::array<Vec2, 4>;
    void Add(TextureId texture, const Corners& places, const Corners& points);

    // Another painter, for parts of textures of distances. Their colours are their own and only fade with the drawable. A
    // pixel of the texture is `pixel` large in the object's space, and the shapes go beyond their edge by `grow`.
    Painter ForShapes(float pixel, float grow) const;
    void AddShape(TextureId texture, const Rect& place, const Rect& part);

private:
    inline void AddQuad(TextureId texture, const Corners& places, const Corners& points); // inline: all is drawn by it

    Transform mToFrame; // from the object to pixels of the frame
    Color mColor;       // of the drawable and the groups above it
    Vertex mVertex;     // what all corners share
    float mAlpha = 1;   // of what follows
    DrawState mState;
    float mSpare = 0; // what can't be seen of a shape's texture, on all sides
};
