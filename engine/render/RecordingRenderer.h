// Draws nothing and remembers what was asked, for tests of logic.
#pragma once

#include "engine/render/Renderer.h"

#include <algorithm>
#include <map>

class RecordingRenderer : public Renderer {
public:
    TextureId MakeTexture(const Pixels& pixels) override {
        textures[++mLastTexture] = pixels;
        return mLastTexture;
    }
    TextureId BeginTexture(int width, int height) override { return MakeTexture({width, height, {}}); }
    void SendRows(TextureId texture, const Pixels& pixels, int first, int count) override {
        if (first + count >= pixels.height) textures[texture] = pixels;
    }
    void UpdateTexture(TextureId texture, int x, int y, const Pixels& part) override {
        Pixels& whole = textures.at(texture);
        if (whole.rgba.empty()) return;
        for (int row = 0; row < part.height; ++row)
            std::copy_n(&part.rgba[4u * part.width * row], 4 * part.width,
                        &whole.rgba[4u * (whole.width * (y + row) + x)]);
    }
    void ReleaseTexture(TextureId texture) override { textures.erase(texture); }
    void EndFrame() override {}
    Pixels ReadFrame() override { return {mWidth, mHeight, std::vector<std::uint8_t>(4u * mWidth * mHeight)}; }

    std::vector<Quad> GetQuads() const {
        std::vector<Quad> all;
        for (const Batch& batch : GetBatches()) all.insert(all.end(), batch.quads.begin(), batch.quads.end());
        return all;
    }

    std::map<TextureId, Pixels> textures;

private:
    TextureId mLastTexture = 0;
};
