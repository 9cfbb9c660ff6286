// A packed picture begins with its width and height; then come its pixels, packed by zstd. Backgrounds are large, so
// they are WebP files instead, several parts below each other that are unpacked at the same time.
#include "engine/render/PackedPixels.h"

#include <webp/decode.h>
#include <webp/encode.h>
#include <zstd.h>

#include <algorithm>
#include <cstring>
#include <future>
#include <memory>
#include <stdexcept>

static constexpr int Level = 12;     // beyond it, packing takes long and gains little
static constexpr int Largest = 8192; // in width and height; more must be damage
static constexpr int PartRows = 480; // of a background; WebP looks at 16 together

// Makes room for the smaller pictures, too, that a texture needs.
static Pixels MakePixels(int width, int height) {
    Pixels pixels{width, height, {}};
    const std::size_t size = std::size_t(4) * width * height;
    pixels.rgba.reserve(size + size / 2);
    pixels.rgba.resize(size);
    return pixels;
}

std::string PackPixels(const Pixels& pixels) {
    // One context for all pictures: clearing the tables of a new one takes longer than packing a picture.
    static const std::unique_ptr<ZSTD_CCtx, std::size_t (*)(ZSTD_CCtx*)> context(ZSTD_createCCtx(), &ZSTD_freeCCtx);
    const std::int32_t size[] = {pixels.width, pixels.height};
    std::string packed(sizeof size + ZSTD_compressBound(pixels.rgba.size()), 0);
    std::memcpy(packed.data(), size, sizeof size);
    const std::size_t length = ZSTD_compressCCtx(context.get(), &packed[sizeof size], packed.size() - sizeof size,
                                                 pixels.rgba.data(), pixels.rgba.size(), Level);
    packed.resize(sizeof size + length);
    return packed;
}

static std::optional<Pixels> UnpackExact(std::string_view packed) {
    std::int32_t size[2];
    if (packed.size() < sizeof size) return std::nullopt;
    std::memcpy(size, packed.data(), sizeof size);
    packed.remove_prefix(sizeof size);
    if (size[0] < 1 || size[0] > Largest || size[1] < 1 || size[1] > Largest) return std::nullopt;
    Pixels pixels = MakePixels(size[0], size[1]);
    const std::size_t length = ZSTD_decompress(pixels.rgba.data(), pixels.rgba.size(), packed.data(), packed.size());
    if (ZSTD_isError(length) || length != pixels.rgba.size()) return std::nullopt;
    return pixels;
}

std::string PackBackground(const Pixels& pixels) {
    WebPConfig config;
    WebPConfigInit(&config);
    config.quality = 90;
    config.use_sharp_yuv = 1; // or edges between strong colours would blur
    std::string packed;
    for (int row = 0; row < pixels.height; row += PartRows) {
        WebPPicture part;
        WebPPictureInit(&part);
        part.use_argb = 1;
        part.width = pixels.width;
        part.height = std::min(PartRows, pixels.height - row);
        part.custom_ptr = &packed;
        part.writer = [](const std::uint8_t* bytes, std::size_t count, const WebPPicture* of) {
            static_cast<std::string*>(of->custom_ptr)->append(bytes, bytes + count);
            return 1;
        };
        const std::uint8_t* const rows = &pixels.rgba[std::size_t(4) * row * pixels.width];
        const bool isPacked = WebPPictureImportRGBX(&part, rows, 4 * pixels.width) && WebPEncode(&config, &part);
        WebPPictureFree(&part);
        if (!isPacked) throw std::runtime_error("a background can't be packed");
    }
    return packed;
}

namespace {

struct BackgroundPart {
    std::string_view file; // none when it is damaged
    int width = 0, height = 0;

    explicit BackgroundPart(std::string_view packed) { // the first part of it
        if (!packed.starts_with("RIFF") || !WebPGetInfo(GetBytes(packed), packed.size(), &width, &height)) return;
        std::uint32_t length; // of what follows it
        std::memcpy(&length, &packed[4], sizeof length);
        file = packed.substr(0, std::size_t(8) + length);
    }
    bool UnpackTo(std::uint8_t* rgba) const {
        return WebPDecodeRGBAInto(GetBytes(file), file.size(), rgba, std::size_t(4) * width * height, 4 * width);
    }

private:
    static const std::uint8_t* GetBytes(std::string_view of) {
        return reinterpret_cast<const std::uint8_t*>(of.data());
    }
};

} // namespace

static std::optional<Pixels> UnpackBackground(std::string_view packed) {
    std::vector<BackgroundPart> parts;
    int height = 0;
    while (!packed.empty()) {
        const bool mayFollow = height % PartRows == 0; // nor are there thousands of small ones
        const BackgroundPart& part = parts.emplace_back(packed);
        height += part.height;
        if (!mayFollow || part.file.empty() || part.width != parts[0].width || std::max(part.width, height) > Largest)
            return std::nullopt;
        packed.remove_prefix(part.file.size());
    }
    const int width = parts[0].width;
    Pixels pixels = MakePixels(width, height);
    std::vector<std::future<bool>> unpacked;
    std::uint8_t* rows = pixels.rgba.data();
    for (const BackgroundPart& part : parts) {
        unpacked.push_back(std::async(std::launch::async, [&part, rows] { return part.UnpackTo(rows); }));
        rows += std::size_t(4) * width * part.height;
    }
    const bool isWhole = std::ranges::count_if(unpacked, &std::future<bool>::get) == std::ssize(unpacked);
    return isWhole ? std::optional(std::move(pixels)) : std::nullopt;
}

std::optional<Pixels> UnpackPixels(std::string_view packed) {
    return packed.starts_with("RIFF") ? UnpackBackground(packed) : UnpackExact(packed);
}
