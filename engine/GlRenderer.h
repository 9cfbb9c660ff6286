// Draws with OpenGL ES 2, in the context that is current when this is made.
#pragma once

#include "engine/Renderer.h"

class GlRenderer : public Renderer {
public:
    // Without a screen it draws into a frame of its own, which may have any size.
    explicit GlRenderer(bool hasScreen);

    TextureId MakeTexture(const Pixels& pixels) override;
    void UpdateTexture(TextureId texture, int x, int y, const Pixels& part) override;
    void ReleaseTexture(TextureId texture) override;
    Pixels ReadFrame() override;

private:
    void Submit() override;
    void ResizeFrame();
    void Use(const Batch& batch);
    void DrawQuads(std::size_t first, std::size_t count);

    TextureId mWhite = 0;
    unsigned mVertices = 0;
    unsigned mFrame = 0, mFrameTexture = 0; // when there is no screen
    int mFrameWidth = 0, mFrameHeight = 0;
    int mFrameSize = 0, mMaskPart = 0; // places of the shader's uniforms
};
