// Width and height, then the pixels, packed by zstd.
#include "engine/PackedPixels.h"

#include <zstd.h>

#include <cstring>
#include <memory>

static constexpr int Level = 12;     // beyond it, packing takes long and gains little
static constexpr int Largest = 8192; // in width and height; more must be damage

std::string PackPixels(const Pixels& pixels) {
    // One for all: to clear a new one's tables takes longer than to pack a picture.
    static const std::unique_ptr<ZSTD_CCtx, std::size_t (*)(ZSTD_CCtx*)> context(ZSTD_createCCtx(), &ZSTD_freeCCtx);
    const std::int32_t size[] = {pixels.width, pixels.height};
    std::string packed(sizeof size + ZSTD_compressBound(pixels.rgba.size()), 0);
    std::memcpy(packed.data(), size, sizeof size);
    const std::size_t length = ZSTD_compressCCtx(context.get(), &packed[sizeof size], packed.size() - sizeof size,
                                                 pixels.rgba.data(), pixels.rgba.size(), Level);
    packed.resize(sizeof size + length);
    return packed;
}

std::optional<Pixels> UnpackPixels(std::string_view packed) {
    std::int32_t size[2];
    if (packed.size() < sizeof size) return std::nullopt;
    std::memcpy(size, packed.data(), sizeof size);
    packed.remove_prefix(sizeof size);
    if (size[0] < 1 || size[0] > Largest || size[1] < 1 || size[1] > Largest) return std::nullopt;
    Pixels pixels{size[0], size[1], std::vector<std::uint8_t>(4u * size[0] * size[1])};
    const std::size_t length = ZSTD_decompress(pixels.rgba.data(), pixels.rgba.size(), packed.data(), packed.size());
    if (ZSTD_isError(length) || length != pixels.rgba.size()) return std::nullopt;
    return pixels;
}
