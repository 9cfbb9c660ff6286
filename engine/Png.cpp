// Written with stb.
#include "engine/Png.h"

#include "engine/Log.h"

#define STB_IMAGE_WRITE_IMPLEMENTATION
#define STB_IMAGE_WRITE_STATIC
#include <stb/stb_image_write.h>

// Files don't have their colours multiplied with alpha.
static void Divide(std::vector<std::uint8_t>& rgba) {
    for (std::size_t i = 0; i < rgba.size(); i += 4)
        if (const int alpha = rgba[i + 3]; alpha > 0 && alpha < 255)
            for (std::size_t c = i; c < i + 3; ++c) rgba[c] = std::uint8_t(std::min(255, (rgba[c] * 255 + alpha / 2) / alpha));
}

bool SavePng(const std::filesystem::path& file, const Pixels& pixels) {
    std::vector<std::uint8_t> rgba = pixels.rgba;
    Divide(rgba);
    const bool isSaved = stbi_write_png(file.c_str(), pixels.width, pixels.height, 4, rgba.data(), 4 * pixels.width) != 0;
    if (!isSaved) LogError("{} can't be written", file.string());
    return isSaved;
}
