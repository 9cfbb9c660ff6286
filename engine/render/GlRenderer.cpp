// Each frame has one vertex buffer. There are three shaders, because most quads are plain pictures or letters and
// shouldn't pay for more.
#include "engine/render/GlRenderer.h"

#include "engine/base/Log.h"
#include "engine/render/Mipmaps.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <cstddef>

static constexpr char vertexShader[] = R"(
    attribute vec2 place, point;
    attribute vec4 color;
    attribute vec3 effects;
    attribute vec2 shape;
    uniform vec2 frameSize, toMask[3];
    varying vec2 vPoint, vMaskPoint, vShape;
    varying vec4 vColor;
    varying vec3 vEffects;
    void main() {
        gl_Position = vec4(place / frameSize * 2.0 - 1.0, 0.0, 1.0);
        vPoint = point;
        vMaskPoint = toMask[0] * place.x + toMask[1] * place.y + toMask[2];
        vColor = color;
        vEffects = effects;
        vShape = shape;
    })";

static constexpr char fragmentShader[] = R"(
    #ifdef GL_FRAGMENT_PRECISION_HIGH
    precision highp float;
    #else
    precision mediump float;
    #endif
    uniform sampler2D picture;
    varying vec2 vPoint, vShape;
    varying vec4 vColor;
    varying vec3 vEffects;
    #ifdef ALL
    uniform sampler2D mask;
    uniform vec4 maskPart;
    varying vec2 vMaskPoint;
    #endif
    void main() {
        vec4 color = texture2D(picture, vPoint, -0.5); // the smaller picture from half its size on, or it would blur
        #ifdef SHAPES
        if (vShape.y > 0.0) color = vec4(clamp((color.a - vShape.x) / vShape.y + 0.5, 0.0, 1.0)); // of distances
        #endif
        color *= vColor;
        #ifdef ALL
        color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), vEffects.x);
        color.rgb = mix(color.rgb, vec3(color.a), vEffects.y);
        vec2 inside = step(0.0, vMaskPoint) * step(vMaskPoint, vec2(1.0));
        float seen = texture2D(mask, mix(maskPart.xy, maskPart.zw, vMaskPoint)).a * inside.x * inside.y;
        color *= mix(1.0, seen, vEffects.z);
        #endif
        gl_FragColor = color;
    })";

static void Attach(GLuint program, GLenum kind, const char* head, const char* source) {
    const GLuint shader = glCreateShader(kind);
    const char* const parts[] = {head, source};
    glShaderSource(shader, GLsizei(std::size(parts)), parts, nullptr);
    glCompileShader(shader);
    GLint isFine = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &isFine);
    if (!isFine) {
        char log[1000] = "";
        glGetShaderInfoLog(shader, sizeof log, nullptr, log);
        LogError("the graphics driver refuses a shader: {}", log);
    }
    glAttachShader(program, shader);
}

// The members of a Vertex, in the order of the shader's attributes.
static constexpr struct {
    const char* name;
    GLint count;
    GLenum type;
    std::size_t offset;
} attributes[] = {
    {"place", 2, GL_FLOAT, offsetof(Vertex, x)},
    {"point", 2, GL_FLOAT, offsetof(Vertex, u)},
    {"color", 4, GL_UNSIGNED_BYTE, offsetof(Vertex, rgba)},
    {"effects", 3, GL_UNSIGNED_BYTE, offsetof(Vertex, grey)},
    {"shape", 2, GL_UNSIGNED_SHORT, offsetof(Vertex, edge)},
};
// In the order of their texture units.
static constexpr const char* samplers[] = {"picture", "mask"};
static constexpr std::size_t mostQuads = 65536 / 4; // that 16-bit indices reach

static void MakeIndices() {
    std::vector<std::uint16_t> indices;
    for (std::size_t i = 0; i < mostQuads; ++i)
        for (const int corner : {0, 1, 2, 0, 2, 3}) indices.push_back(std::uint16_t(4 * i + corner));
    GLuint buffer = 0;
    glGenBuffers(1, &buffer);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffer);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(indices.size() * sizeof indices[0]), indices.data(),
                 GL_STATIC_DRAW);
}

GlRenderer::Shader::Shader(const char* head) : program(glCreateProgram()) {
    Attach(program, GL_VERTEX_SHADER, head, vertexShader);
    Attach(program, GL_FRAGMENT_SHADER, head, fragmentShader);
    for (GLuint i = 0; i < std::size(attributes); ++i) glBindAttribLocation(program, i, attributes[i].name);
    glLinkProgram(program);
    glUseProgram(program);
    for (GLint i = 0; i < GLint(std::size(samplers)); ++i) glUniform1i(glGetUniformLocation(program, samplers[i]), i);
    frameSize = glGetUniformLocation(program, "frameSize");
    maskPart = glGetUniformLocation(program, "maskPart");
    toMask = glGetUniformLocation(program, "toMask");
}

GlRenderer::GlRenderer(bool hasScreen)
    : mPictures(""), mShapes("#define SHAPES\n"), mAll("#define SHAPES\n#define ALL\n") {
    for (GLuint i = 0; i < std::size(attributes); ++i) glEnableVertexAttribArray(i);
    MakeIndices();
    for (auto& vertices : mVertices) glGenBuffers(1, &vertices.buffer);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    mWhite = MakeTexture({1, 1, {255, 255, 255, 255}});
    if (hasScreen) return;
    glGenFramebuffers(1, &mFrame);
    glBindFramebuffer(GL_FRAMEBUFFER, mFrame);
}

void GlRenderer::ResizeFrame() {
    if (!mFrame || (mWidth == mFrameWidth && mHeight == mFrameHeight)) return;
    glDeleteTextures(1, &mFrameTexture);
    mFrameTexture = BeginTexture(mFrameWidth = mWidth, mFrameHeight = mHeight);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, mFrameTexture, 0);
}

TextureId GlRenderer::AddTexture(int width, int height, GLenum format) {
    GLint largest = 0;
    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &largest);
    if (std::max(width, height) > largest) LogError("a texture of {} x {} is too large for this device", width, height);
    GLuint texture = 0;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    // Unless smaller pictures are asked for from the start, a driver makes no room for them, and later moves it all.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, format == GL_RGBA ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    for (const GLenum direction : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
        glTexParameteri(GL_TEXTURE_2D, direction, GL_CLAMP_TO_EDGE);
    glTexImage2D(GL_TEXTURE_2D, 0, GLint(format), width, height, 0, format, GL_UNSIGNED_BYTE, nullptr);
    return texture;
}

TextureId GlRenderer::MakeTexture(const Pixels& pixels) {
    if (pixels.rgba.empty()) return AddTexture(pixels.width, pixels.height, GL_ALPHA);
    const TextureId texture = BeginTexture(pixels.width, pixels.height);
    Pixels all = pixels;
    AddMipmaps(all);
    SendRows(texture, all, 0, CountRows(all));
    return texture;
}

TextureId GlRenderer::BeginTexture(int width, int height) {
    const TextureId texture = AddTexture(width, height, GL_RGBA);
    mSizes[texture] = {float(width), float(height)};
    return texture;
}

void GlRenderer::SendRows(TextureId texture, const Pixels& pixels, int first, int count) {
    glBindTexture(GL_TEXTURE_2D, texture);
    GLint level = 0;
    for (const Mipmap& mipmap : GetMipmaps(pixels.width, pixels.height)) {
        const int from = std::max(first - mipmap.top, 0), to = std::min(first + count - mipmap.top, mipmap.height);
        if (from == 0 && to > 0 && level > 0)
            glTexImage2D(GL_TEXTURE_2D, level, GL_RGBA, mipmap.width, mipmap.height, 0, GL_RGBA, GL_UNSIGNED_BYTE,
                         nullptr);
        if (from < to)
            glTexSubImage2D(GL_TEXTURE_2D, level, 0, from, mipmap.width, to - from, GL_RGBA, GL_UNSIGNED_BYTE,
                            &pixels.rgba[mipmap.begin + 4u * mipmap.width * from]);
        ++level;
    }
}

void GlRenderer::UpdateTexture(TextureId texture, int x, int y, const Pixels& part) {
    std::vector<std::uint8_t> alpha(part.rgba.size() / 4);
    for (std::size_t i = 0; i < alpha.size(); ++i) alpha[i] = part.rgba[4 * i + 3];
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, part.width, part.height, GL_ALPHA, GL_UNSIGNED_BYTE, alpha.data());
}

void GlRenderer::ReleaseTexture(TextureId texture) {
    glDeleteTextures(1, &texture);
    mSizes.erase(texture);
}

// Into memory that is there already: new one for each frame takes a driver longer than the quads.
void GlRenderer::SendQuads() {
    std::ranges::rotate(mVertices, mVertices + 1);
    auto& [buffer, room] = mVertices[0];
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    if (const std::size_t count = GetQuadCount(); room < count) {
        room = count * 3 / 2;
        glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(room * sizeof(Quad)), nullptr, GL_STREAM_DRAW);
    }
    std::size_t place = 0;
    for (const Batch& batch : GetBatches()) {
        const std::size_t size = batch.quads.size() * sizeof(Quad);
        glBufferSubData(GL_ARRAY_BUFFER, GLintptr(place), GLsizeiptr(size), batch.quads.data());
        place += size;
    }
}

void GlRenderer::EndFrame() {
    ResizeFrame();
    glViewport(0, 0, mWidth, mHeight);
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    for (const Shader& shader : {mPictures, mShapes, mAll}) {
        glUseProgram(shader.program);
        glUniform2f(shader.frameSize, float(mWidth), float(mHeight));
    }
    SendQuads();
    std::size_t first = 0;
    for (const Batch& batch : GetBatches()) {
        Use(batch);
        for (std::size_t done = 0; done < batch.quads.size(); done += mostQuads)
            DrawQuads(first + done, std::min(batch.quads.size() - done, mostQuads));
        first += batch.quads.size();
    }
    mIsFirstFrame = false;
}

// Whether any of these quads is less than half as large as its picture, and so needs a smaller copy. To choose that for
// every pixel takes long where there is no graphics chip.
static bool IsShrunk(const std::vector<Quad>& quads, Vec2 texture) {
    return std::ranges::any_of(quads, [&](const Quad& quad) {
        for (std::size_t i = 0; i < 4; ++i) {
            const Vertex &from = quad[i], &to = quad[(i + 1) % 4];
            const float x = to.x - from.x, y = to.y - from.y;
            const float u = (to.u - from.u) * texture.x, v = (to.v - from.v) * texture.y;
            if (u * u + v * v > 2 * (x * x + y * y)) return true; // squares: half as large is 4
        }
        return false;
    });
}

void GlRenderer::Use(const Batch& batch) {
    const PixelRect& scissor = batch.state.scissor;
    if (scissor == PixelRect{}) glDisable(GL_SCISSOR_TEST);
    else glEnable(GL_SCISSOR_TEST);
    glScissor(scissor.x, scissor.y, scissor.width, scissor.height);

    const Shader& shader = ChooseShader(batch);
    glUseProgram(shader.program);
    if (const auto& [mask, part, fromFrame] = batch.state.mask; mask) {
        glUniform4f(shader.maskPart, part.min.x, part.min.y, part.max.x, part.max.y);
        glUniform2fv(shader.toMask, 3, &fromFrame.xAxis.x);
        glActiveTexture(GL_TEXTURE1);
        glBindTexture(GL_TEXTURE_2D, mask);
        glActiveTexture(GL_TEXTURE0);
    }
    const TextureId texture = batch.state.texture ? batch.state.texture : mWhite;
    glBindTexture(GL_TEXTURE_2D, texture);
    if (const auto size = mSizes.find(texture); size != mSizes.end())
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER,
                        mIsFirstFrame || IsShrunk(batch.quads, size->second) ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
}

// The corners of a quad differ only in their places and colours.
const GlRenderer::Shader& GlRenderer::ChooseShader(const Batch& batch) const {
    const auto hasEffect = [](const Quad& quad) { return quad[0].grey || quad[0].flash; };
    if (batch.state.mask.texture || std::ranges::any_of(batch.quads, hasEffect)) return mAll;
    const auto isShape = [](const Quad& quad) { return quad[0].softness > 0; };
    return std::ranges::any_of(batch.quads, isShape) ? mShapes : mPictures;
}

void GlRenderer::DrawQuads(std::size_t first, std::size_t count) {
    for (GLuint i = 0; i < std::size(attributes); ++i) {
        const auto& [name, size, type, offset] = attributes[i];
        glVertexAttribPointer(i, size, type, GL_TRUE, sizeof(Vertex),
                              reinterpret_cast<const void*>(first * sizeof(Quad) + offset));
    }
    glDrawElements(GL_TRIANGLES, GLsizei(count * 6), GL_UNSIGNED_SHORT, nullptr);
}

Pixels GlRenderer::ReadFrame() {
    Pixels frame{mWidth, mHeight, std::vector<std::uint8_t>(4u * mWidth * mHeight)};
    glReadPixels(0, 0, mWidth, mHeight, GL_RGBA, GL_UNSIGNED_BYTE, frame.rgba.data());
    const std::size_t row = 4u * mWidth; // the last row comes first
    for (int y = 0; y < mHeight / 2; ++y)
        std::swap_ranges(&frame.rgba[y * row], &frame.rgba[y * row] + row, &frame.rgba[(mHeight - 1 - y) * row]);
    return frame;
}
