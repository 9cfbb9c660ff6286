// Written and read with stb.
#include "engine/Png.h"

#include "engine/Log.h"

#define STB_IMAGE_WRITE_IMPLEMENTATION
#define STB_IMAGE_WRITE_STATIC
#include <stb/stb_image_write.h>
#define STB_IMAGE_IMPLEMENTATION
#define STB_IMAGE_STATIC
#define STBI_ONLY_PNG
#define STBI_ONLY_JPEG
#define STBI_MAX_DIMENSIONS 8192
#include <stb/stb_image.h>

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

static void Multiply(std::vector<std::uint8_t>& rgba) {
    for (std::size_t i = 0; i < rgba.size(); i += 4)
        for (std::size_t c = i; c < i + 3; ++c) rgba[c] = std::uint8_t((rgba[c] * rgba[i + 3] + 127) / 255);
}

std::optional<Pixels> DecodePicture(std::string_view file) {
    Pixels pixels;
    const std::unique_ptr<stbi_uc, void (*)(void*)> rgba(
        stbi_load_from_memory(reinterpret_cast<const stbi_uc*>(file.data()), int(file.size()), &pixels.width,
                              &pixels.height, nullptr, 4),
        &stbi_image_free);
    if (!rgba) return std::nullopt;
    pixels.rgba.assign(rgba.get(), rgba.get() + 4 * std::size_t(pixels.width) * std::size_t(pixels.height));
    Multiply(pixels.rgba);
    return pixels;
}
