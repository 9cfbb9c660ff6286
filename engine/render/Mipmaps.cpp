// The graphics driver could make the smaller pictures, too. But it would hold up the game meanwhile, and for long where
// there is no graphics chip.
#include "engine/render/Mipmaps.h"

#include <algorithm>
#include <cstring>

std::vector<Mipmap> GetMipmaps(int width, int height) {
    std::vector<Mipmap> mipmaps{{width, height}};
    while (mipmaps.back().width > 1 || mipmaps.back().height > 1) {
        const Mipmap& whole = mipmaps.back();
        mipmaps.push_back({std::max(whole.width / 2, 1), std::max(whole.height / 2, 1), whole.top + whole.height,
                           whole.begin + std::size_t(4) * whole.width * whole.height});
    }
    return mipmaps;
}

int CountRows(const Pixels& pixels) { return GetMipmaps(pixels.width, pixels.height).back().top + 1; }

static std::uint32_t GetPixel(const std::uint8_t* rgba) {
    std::uint32_t pixel;
    std::memcpy(&pixel, rgba, sizeof pixel);
    return pixel;
}

// Two of the four bytes at a time, so that there is room for their sums.
static std::uint32_t GetMean(std::uint32_t a, std::uint32_t b, std::uint32_t c, std::uint32_t d) {
    constexpr std::uint32_t pair = 0x00ff00ff, half = 0x00020002;
    const std::uint32_t first = (a & pair) + (b & pair) + (c & pair) + (d & pair) + half;
    const std::uint32_t second = (a >> 8 & pair) + (b >> 8 & pair) + (c >> 8 & pair) + (d >> 8 & pair) + half;
    return (first >> 2 & pair) | (second >> 2 & pair) << 8;
}

void AddMipmaps(Pixels& pixels) {
    const std::vector<Mipmap> mipmaps = GetMipmaps(pixels.width, pixels.height);
    pixels.rgba.resize(mipmaps.back().begin + 4);
    for (std::size_t i = 1; i < mipmaps.size(); ++i) {
        const Mipmap &whole = mipmaps[i - 1], &half = mipmaps[i];
        const std::size_t right = whole.width > 1 ? 4 : 0, below = whole.height > 1 ? 4u * whole.width : 0;
        std::uint8_t* to = &pixels.rgba[half.begin];
        for (int y = 0; y < half.height; ++y) {
            const std::uint8_t* from = &pixels.rgba[whole.begin + 2 * std::size_t(y) * 4 * whole.width];
            for (int x = 0; x < half.width; ++x, from += 8, to += 4) {
                const std::uint32_t mean = GetMean(GetPixel(from), GetPixel(from + right), GetPixel(from + below),
                                                   GetPixel(from + below + right));
                std::memcpy(to, &mean, sizeof mean);
            }
        }
    }
}
