// Pictures are read with libpng and libjpeg-turbo, because these are made for files that may come from anywhere.
#include "engine/render/Png.h"

#include "engine/base/Log.h"

#include <png.h>
#include <turbojpeg.h>

#include <memory>

// No portrait needs more, and a file of a few bytes may claim any size.
static constexpr std::int64_t MostPixels = 2048 * 2048;

// Files don't have their colours multiplied with alpha.
static void Divide(std::vector<std::uint8_t>& rgba) {
    for (std::size_t i = 0; i < rgba.size(); i += 4)
        if (const int alpha = rgba[i + 3]; alpha > 0 && alpha < 255)
            for (std::size_t c = i; c < i + 3; ++c)
                rgba[c] = std::uint8_t(std::min(255, (rgba[c] * 255 + alpha / 2) / alpha));
}

static void Multiply(std::vector<std::uint8_t>& rgba) {
    for (std::size_t i = 0; i < rgba.size(); i += 4)
        for (std::size_t c = i; c < i + 3; ++c) rgba[c] = std::uint8_t((rgba[c] * rgba[i + 3] + 127) / 255);
}

static png_image Describe(int width, int height) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = png_uint_32(width);
    image.height = png_uint_32(height);
    image.format = PNG_FORMAT_RGBA;
    image.flags = PNG_IMAGE_FLAG_FAST; // a fifth of the time, and a tenth more bytes
    return image;
}

bool SavePng(const std::filesystem::path& file, const Pixels& pixels) {
    std::vector<std::uint8_t> rgba = pixels.rgba;
    Divide(rgba);
    png_image image = Describe(pixels.width, pixels.height);
    const bool isSaved = png_image_write_to_file(&image, file.c_str(), false, rgba.data(), 0, nullptr) != 0;
    if (!isSaved) LogError("{} can't be written: {}", file.string(), image.message);
    return isSaved;
}

static std::optional<Pixels> MakeRoom(std::int64_t width, std::int64_t height) {
    if (width < 1 || height < 1 || width * height > MostPixels) return std::nullopt;
    return Pixels{int(width), int(height), std::vector<std::uint8_t>(std::size_t(4 * width * height))};
}

static std::optional<Pixels> DecodePng(std::string_view file) {
    png_image image = Describe(0, 0);
    if (!png_image_begin_read_from_memory(&image, file.data(), file.size())) return std::nullopt;
    const std::unique_ptr<png_image, void (*)(png_image*)> end(&image, &png_image_free);
    std::optional<Pixels> pixels = MakeRoom(image.width, image.height);
    image.format = PNG_FORMAT_RGBA;
    if (!pixels || !png_image_finish_read(&image, nullptr, pixels->rgba.data(), 0, nullptr)) return std::nullopt;
    Multiply(pixels->rgba);
    return pixels;
}

static std::optional<Pixels> DecodeJpeg(std::string_view file) {
    const std::unique_ptr<void, int (*)(tjhandle)> decoder(tjInitDecompress(), &tjDestroy);
    const auto* const bytes = reinterpret_cast<const unsigned char*>(file.data());
    int width = 0, height = 0, sampling = 0, colors = 0;
    if (tjDecompressHeader3(decoder.get(), bytes, file.size(), &width, &height, &sampling, &colors) != 0)
        return std::nullopt;
    std::optional<Pixels> pixels = MakeRoom(width, height);
    const int strictly = TJFLAG_STOPONWARNING | TJFLAG_LIMITSCANS; // a file of thousand layers takes minutes
    if (!pixels || tjDecompress2(decoder.get(), bytes, file.size(), pixels->rgba.data(), width, 0, height, TJPF_RGBA,
                                 strictly) != 0)
        return std::nullopt;
    return pixels;
}

std::optional<Pixels> DecodePicture(std::string_view file) {
    return file.starts_with("\x89PNG") ? DecodePng(file) : DecodeJpeg(file);
}
