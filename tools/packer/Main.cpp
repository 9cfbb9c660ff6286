// Packs drawn pictures into one texture: packer FOLDER ATLAS <pictures >table
//
// It reads a line for each picture: its name, its PNG file, width and height in canvas units, and its nine-slice border
// (left, top, right, bottom). Pictures that fill a screen get a texture of their own. The table's lines are those that
// engine/picture/Pictures.cpp reads.
#include "engine/base/Geometry.h"
#include "engine/render/PackedPixels.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <fstream>
#include <iostream>
#include <sstream>

#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wunused-function"
#define STB_IMAGE_IMPLEMENTATION
#define STB_IMAGE_STATIC
#define STB_RECT_PACK_IMPLEMENTATION
#define STBRP_STATIC
#include <stb/stb_image.h>
#include <stb/stb_rect_pack.h>
#pragma GCC diagnostic pop

static constexpr int Edge = 4;      // repeated on all sides: neighbours shine in neither at full size nor a quarter
static constexpr int Widest = 4096; // that every phone takes
static constexpr int Step = 8;      // for the size of a texture, which must fit when it is halved up to three times
static constexpr int LargePicture = 300'000; // pixels
static constexpr int Background = 600'000;   // smaller ones are shown enlarged, and so would be what they lose

struct Picture {
    std::string name;
    Vec2 size;
    Rect border;
    Pixels pixels;
    Rect inner; // what is left of the picture without its see-through edges, in canvas units from its lower-left corner
    int x = 0, y = 0;
};

static Pixels Load(const std::string& file) {
    int width, height, channels;
    stbi_uc* const read = stbi_load(file.c_str(), &width, &height, &channels, 4);
    if (!read) throw std::runtime_error(file + " can't be read: " + stbi_failure_reason());
    Pixels pixels{width, height, {read, read + 4 * width * height}};
    stbi_image_free(read);
    for (std::size_t i = 0; i < pixels.rgba.size(); i += 4)
        for (std::size_t j = i; j < i + 3; ++j)
            pixels.rgba[j] = std::uint8_t((pixels.rgba[j] * pixels.rgba[i + 3] + 127) / 255);
    return pixels;
}

// Cuts off what can't be seen at all. A nine-slice picture needs its corners where they are.
static void Trim(Picture& picture) {
    const Pixels whole = picture.pixels;
    int left = whole.width, top = whole.height, right = 0, bottom = 0;
    for (int y = 0; y < whole.height; ++y)
        for (int x = 0; x < whole.width; ++x) {
            if (!whole.rgba[4 * std::size_t(y * whole.width + x) + 3]) continue;
            left = std::min(left, x), right = std::max(right, x + 1);
            top = std::min(top, y), bottom = std::max(bottom, y + 1);
        }
    if (right == 0) left = top = 0, right = bottom = 1; // an empty one
    if (picture.border != Rect{}) left = top = 0, right = whole.width, bottom = whole.height;

    const Vec2 pixel = picture.size * Vec2{1.f / float(whole.width), 1.f / float(whole.height)};
    picture.inner = {Vec2{float(left), float(whole.height - bottom)} * pixel,
                     Vec2{float(right), float(whole.height - top)} * pixel};
    picture.pixels = {right - left, bottom - top, {}};
    for (int y = top; y < bottom; ++y) {
        const auto row = whole.rgba.begin() + 4 * (y * whole.width + left);
        picture.pixels.rgba.insert(picture.pixels.rgba.end(), row, row + 4 * (right - left));
    }
}

static std::vector<Picture> ReadPictures() {
    std::vector<Picture> pictures;
    for (std::string line; std::getline(std::cin, line);) {
        std::istringstream words(line);
        Picture& picture = pictures.emplace_back();
        std::string file;
        words >> picture.name >> file >> picture.size.x >> picture.size.y;
        words >> picture.border.min.x >> picture.border.max.y >> picture.border.max.x >> picture.border.min.y;
        picture.pixels = Load(file);
        Trim(picture);
    }
    return pictures;
}

// Finds a place for each, and gives the size of the texture.
static std::pair<int, int> Arrange(std::vector<Picture>& pictures) {
    std::vector<stbrp_rect> places;
    long area = 0;
    int widest = 256;
    for (const Picture& picture : pictures) {
        const int width = picture.pixels.width + 2 * Edge, height = picture.pixels.height + 2 * Edge;
        places.push_back({int(places.size()), width, height, 0, 0, 0});
        area += width * height;
        widest = std::max(widest, width);
    }
    const int width = std::min(Widest, std::max(widest, int(std::sqrt(1.1 * double(area)))));
    std::vector<stbrp_node> nodes(std::size_t(width) + 1);
    stbrp_context context;
    stbrp_init_target(&context, width, Widest, nodes.data(), width);
    if (!stbrp_pack_rects(&context, places.data(), int(places.size())))
        throw std::runtime_error("there are too many pictures in this folder");
    int height = 0;
    for (const stbrp_rect& place : places) {
        pictures[std::size_t(place.id)].x = place.x + Edge;
        pictures[std::size_t(place.id)].y = place.y + Edge;
        height = std::max(height, place.y + place.h);
    }
    const auto fit = [](int size) { return (size + Step - 1) / Step * Step; };
    return {fit(width), fit(height)};
}

static void Copy(const Picture& picture, Pixels& texture) {
    const Pixels& pixels = picture.pixels;
    for (int y = -Edge; y < pixels.height + Edge; ++y)
        for (int x = -Edge; x < pixels.width + Edge; ++x) {
            const int fromX = std::clamp(x, 0, pixels.width - 1), fromY = std::clamp(y, 0, pixels.height - 1);
            const auto from = pixels.rgba.begin() + 4 * (fromY * pixels.width + fromX);
            std::copy_n(from, 4, texture.rgba.begin() + 4 * ((picture.y + y) * texture.width + picture.x + x));
        }
}

static bool IsBackground(const Pixels& texture) {
    for (std::size_t i = 3; i < texture.rgba.size(); i += 4)
        if (texture.rgba[i] != 255) return false;
    return texture.width * texture.height >= Background;
}

static void Write(const std::string& folder, const std::string& name, const Pixels& texture,
                  const std::vector<Picture>& pictures) {
    std::ofstream(folder + "/" + name + ".pixels", std::ios::binary)
        << (IsBackground(texture) ? PackBackground(texture) : PackPixels(texture));
    const Vec2 pixel{1.f / float(texture.width), 1.f / float(texture.height)};
    const auto show = [](const Rect& rect) {
        return fmt::format("{} {} {} {}", rect.min.x, rect.min.y, rect.max.x, rect.max.y);
    };
    for (const Picture& picture : pictures) {
        const Vec2 corner{float(picture.x), float(picture.y)};
        const Vec2 size{float(picture.pixels.width), float(picture.pixels.height)};
        fmt::print("{} {} {} {} {} {} {}\n", picture.name, name, picture.size.x, picture.size.y, show(picture.border),
                   show(picture.inner), show({corner * pixel, (corner + size) * pixel}));
    }
}

int main(int count, char** words) try {
    if (count != 3) throw std::runtime_error("packer FOLDER ATLAS <pictures >table");
    std::vector<Picture> pictures = ReadPictures();
    const auto isSmall = [](const Picture& picture) {
        return picture.pixels.width * picture.pixels.height < LargePicture;
    };
    const auto large = std::ranges::partition(pictures, isSmall);
    for (const Picture& picture : large) Write(words[1], picture.name, picture.pixels, {picture});
    pictures.erase(large.begin(), large.end());
    if (pictures.empty()) return 0;

    const auto [width, height] = Arrange(pictures);
    Pixels texture{width, height, std::vector<std::uint8_t>(4u * width * height)};
    for (const Picture& picture : pictures) Copy(picture, texture);
    Write(words[1], words[2], texture, pictures);
} catch (const std::exception& fault) {
    std::cerr << fault.what() << '\n';
    return 1;
}
