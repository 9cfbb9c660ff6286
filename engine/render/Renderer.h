// Asks the graphics chip to keep textures, and to draw quads of them.
//
//     Renderer& renderer = Renderer::GetInstance();
//     const TextureId page = renderer.MakeTexture(pixels);
//     renderer.BeginFrame(720, 1280);
//     renderer.Draw({.texture = page}, quad);
//     renderer.EndFrame();
//
// Colours are multiplied with their alpha beforehand. So there is no blend mode to switch: a corner whose colour has
// alpha 0 adds its light to what lies below, in the same draw call as its neighbours.
#pragma once

#include "engine/base/Geometry.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <memory>
#include <span>
#include <vector>

// A picture: rows from top to bottom, four bytes a pixel, multiplied with alpha. A texture that is made from an empty
// one keeps only the alpha of what it gets later.
struct Pixels {
    int width = 0, height = 0;
    std::vector<std::uint8_t> rgba;
};

using TextureId = std::uint32_t; // 0 is plain white

// Triangles come as quads: a picture is one, a wedge is one with two corners in the same place.
struct Vertex {
    float x = 0, y = 0; // pixels of the frame, from its lower-left corner
    float u = 0, v = 0; // in the texture, from its upper-left corner to 1, 1
    std::array<std::uint8_t, 4> rgba{255, 255, 255, 255};
    std::uint8_t grey = 0, flash = 0; // how far the colours go to grey, or to white
    std::uint8_t masked = 0;          // 255 shows it only where the mask is, 0 everywhere
    // For a texture of distances (see DistanceField.h): the value at which the shape ends, and how far around it the
    // edge goes from nothing to full. 0 for an ordinary picture.
    std::uint16_t edge = 0, softness = 0;
};
using Quad = std::array<Vertex, 4>; // around: each corner is next to the one before

// Pixels of the frame, from its lower-left corner.
struct PixelRect {
    int x = 0, y = 0, width = 0, height = 0;

    friend bool operator==(const PixelRect&, const PixelRect&) = default;
};

// Lies over a part of the frame. Its alpha counts, and outside of it nothing of a masked quad is shown.
struct Stencil {
    TextureId texture = 0;
    Rect part{{0, 0}, {1, 1}}; // of the texture
    Transform fromFrame{};     // from pixels to the part: {0, 0} is its upper-left corner, {1, 1} the lower right

    friend bool operator==(const Stencil&, const Stencil&) = default;
};

// What quads are drawn with. Those that share it go into one draw call, unless something else has to lie between them.
struct DrawState {
    TextureId texture = 0;
    Stencil mask{};
    PixelRect scissor{}; // nothing is drawn outside; an empty one leaves the whole frame

    friend bool operator==(const DrawState&, const DrawState&) = default;
};

class Renderer {
public:
    // Until the game has opened its window, this one only keeps a record, as tests need it.
    static Renderer& GetInstance() { return *Current(); }
    static void SetInstance(std::unique_ptr<Renderer> renderer) { Current() = std::move(renderer); }

    virtual ~Renderer() = default;

    virtual TextureId MakeTexture(const Pixels& pixels) = 0;
    // Sends a picture in parts: from the upper rows to the lower ones, then its smaller copies (see Mipmaps.h). It can
    // be drawn once the last rows are there.
    virtual TextureId BeginTexture(int width, int height) = 0;
    virtual void SendRows(TextureId texture, const Pixels& pixels, int first, int count) = 0;
    // Changes a part of a texture that was made without pixels; x and y count from its upper-left corner.
    virtual void UpdateTexture(TextureId texture, int x, int y, const Pixels& part) = 0;
    virtual void ReleaseTexture(TextureId texture) = 0;

    void BeginFrame(int width, int height);
    void Draw(const DrawState& state, const Quad& quad);
    void ForgetHidden(const PixelRect& scissor, const Quad& opaque); // drops all so far, if this hides it
    virtual void EndFrame() = 0;                                     // sends everything at once

    virtual Pixels ReadFrame() = 0; // the last one

    // Of the last frame.
    int GetWidth() const { return mWidth; }
    int GetHeight() const { return mHeight; }
    std::size_t GetDrawCallCount() const { return mBatchCount; }
    std::size_t GetQuadCount() const;

    const int number = ++sCount; // no other has the same: textures live only as long as their renderer

protected:
    struct Batch {
        DrawState state;
        Rect place; // all of its quads lie in there
        std::vector<Quad> quads;

        bool Join(const DrawState& next); // false when it needs a draw call of its own
    };

    std::span<const Batch> GetBatches() const { return {mBatches.data(), mBatchCount}; }

    int mWidth = 0, mHeight = 0;

private:
    static std::unique_ptr<Renderer>& Current();
    inline Batch& FindBatch(const DrawState& state, const Rect& place);

    static inline int sCount = 0;
    std::vector<Batch> mBatches; // more than this frame has: the others keep their memory for the next ones
    std::size_t mBatchCount = 0;
};
