// Draws with OpenGL ES 2, in the context that is current when this is made.
#pragma once

#include "engine/render/Renderer.h"

#include <unordered_map>

class GlRenderer : public Renderer {
public:
    // Without a screen it draws into a frame of its own, which may have any size.
    explicit GlRenderer(bool hasScreen);

    TextureId MakeTexture(const Pixels& pixels) override;
    TextureId BeginTexture(int width, int height) override;
    void SendRows(TextureId texture, const Pixels& pixels, int first, int count) override;
    void UpdateTexture(TextureId texture, int x, int y, const Pixels& part) override;
    void ReleaseTexture(TextureId texture) override;
    void EndFrame() override;
    Pixels ReadFrame() override;

private:
    struct Shader {
        explicit Shader(const char* head);

        unsigned program;
        int frameSize, maskPart, toMask; // places of its uniforms
    };

    static TextureId AddTexture(int width, int height, unsigned format);
    const Shader& ChooseShader(const Batch& batch) const;
    void SendQuads();
    void ResizeFrame();
    void Use(const Batch& batch);
    void DrawQuads(std::size_t first, std::size_t count);

    const Shader mPictures, mShapes, mAll;      // mAll also draws masks and effects
    std::unordered_map<TextureId, Vec2> mSizes; // in pixels, of pictures
    bool mIsFirstFrame = true;                  // it filters all pictures alike, so that it is done sooner
    TextureId mWhite = 0;
    struct {
        unsigned buffer = 0;
        std::size_t room = 0;               // for so many quads
    } mVertices[3];                         // taken in turn: the graphics chip may still read those of the last frames
    unsigned mFrame = 0, mFrameTexture = 0; // when there is no screen
    int mFrameWidth = 0, mFrameHeight = 0;
};
