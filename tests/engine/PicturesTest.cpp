// Which part of which texture a picture shows, and what happens when there is none.
#include "engine/picture/Pictures.h"

#include "engine/base/Assets.h"
#include "engine/picture/Frame.h"
#include "engine/picture/Image.h"
#include "engine/render/PackedPixels.h"
#include "engine/render/RecordingRenderer.h"
#include "engine/scene/World.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <fstream>

class PicturesTest : public testing::Test {
protected:
    PicturesTest() {
        std::filesystem::create_directories(folder / "art");
        const Pixels pixels{100, 100, std::vector<std::uint8_t>(40000, 255)};
        std::ofstream(folder / "art/good.pixels") << PackPixels(pixels);
        std::ofstream(folder / "art/damaged.pixels") << PackPixels(pixels).substr(0, 20);
        // Name, texture, size, border, what is left of it, and where that lies in the texture.
        std::ofstream(folder / "art/pictures.txt") << "frame good 50 50 10 10 10 10 0 0 50 50 0 0 0.5 0.5\n"
                                                      "trimmed good 40 40 0 0 0 0 10 0 30 20 0.5 0.5 0.7 0.7\n"
                                                      "winter_trimmed good 20 20 0 0 0 0 0 0 20 20 0 0 1 1\n"
                                                      "broken damaged 40 40 0 0 0 0 0 0 40 40 0 0 1 1\n";
        Assets::GetRoots().insert(Assets::GetRoots().begin(), folder);
        Renderer::SetInstance(std::make_unique<RecordingRenderer>());
        Pictures::GetInstance().Reload();
        world.SetCanvasSize({720, 1280});
    }
    ~PicturesTest() override {
        Assets::GetRoots().erase(Assets::GetRoots().begin());
        std::filesystem::remove_all(folder);
        Pictures::GetInstance().Reload();
    }

    Image& Show(const std::string& picture, Vec2 size) {
        Object& object = world.GetRoot().AddChild("picture");
        object.SetSize(size);
        Image& image = object.Add<Image>();
        image.picture = picture;
        return image;
    }
    std::vector<Quad> Draw() {
        DrawFrame(world.GetRoot(), 720, 1280);
        return dynamic_cast<RecordingRenderer&>(Renderer::GetInstance()).GetQuads();
    }
    // The corner of a quad that lies furthest to the lower left (0) or to the upper right (2), from the screen's
    // middle.
    static Vec2 GetCorner(const Quad& quad, std::size_t corner) { return {quad[corner].x - 360, quad[corner].y - 640}; }

    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("pictures-test-" + std::to_string(getpid()));
    World world;
};

TEST_F(PicturesTest, NineSlicesKeepTheirCorners) {
    Image& image = Show("frame", {200, 100});
    EXPECT_EQ(Draw().size(), 9u);
    EXPECT_EQ(GetCorner(Draw()[0], 0), Vec2(-100, -50));
    EXPECT_EQ(GetCorner(Draw()[0], 2), Vec2(-90, -40));
    EXPECT_FLOAT_EQ(Draw()[0][2].u, 0.1f);
    EXPECT_FLOAT_EQ(Draw()[0][2].v, 0.4f);

    image.fill = 0.05f; // 10 units wide: both ends get half of them
    EXPECT_EQ(Draw().size(), 6u);
    EXPECT_EQ(GetCorner(Draw().back(), 2), Vec2(-90, 50));
}

TEST_F(PicturesTest, NothingWaitsForATextureBehindACover) {
    Show("frame", {50, 50});
    Texture::LoadBehindCover(world, 0.1f);
    EXPECT_TRUE(Draw().empty());
    for (int tick = 0; tick < 6; ++tick) world.Tick();
    EXPECT_FALSE(Draw().empty());
}

TEST_F(PicturesTest, WhatWasCutOffStillCounts) {
    Image& image = Show("trimmed", {80, 80});
    EXPECT_EQ(GetCorner(Draw()[0], 0), Vec2(-20, -40));
    EXPECT_EQ(GetCorner(Draw()[0], 2), Vec2(20, 0));
    image.fill = 0.5f;
    EXPECT_EQ(GetCorner(Draw()[0], 2), Vec2(0, 0));
    EXPECT_FLOAT_EQ(Draw()[0][2].u, 0.6f);
    image.TakePictureSize();
    EXPECT_EQ(image.GetObject().GetSize(), Vec2(40, 40));
}

TEST_F(PicturesTest, ADressTakesThePlaceOfWhatItHas) {
    Pictures& pictures = Pictures::GetInstance();
    const Image &trimmed = Show("trimmed", {80, 80}), &frame = Show("frame", {80, 80});
    const auto *const plain = trimmed.GetPicture(), *const kept = frame.GetPicture();
    pictures.SetDresses({"summer", "winter"});
    EXPECT_EQ(trimmed.GetPicture()->size, Vec2(20, 20));
    EXPECT_EQ(frame.GetPicture(), kept);
    pictures.SetDresses({});
    EXPECT_EQ(trimmed.GetPicture(), plain);
}

TEST(PackedPixels, BackgroundsLoseLittle) {
    Pixels pixels{20, 1000, {}};
    for (int row = 0; row < pixels.height; ++row)
        for (int i = 0; i < pixels.width; ++i)
            for (const int value : {row / 5, 200 - row / 5, 100, 255}) pixels.rgba.push_back(std::uint8_t(value));
    const std::string packed = PackBackground(pixels);
    const auto unpacked = UnpackPixels(packed);
    ASSERT_TRUE(unpacked && unpacked->rgba.size() == pixels.rgba.size());
    for (std::size_t i = 0; i < pixels.rgba.size(); ++i) ASSERT_NEAR(unpacked->rgba[i], pixels.rgba[i], 4) << i;
    EXPECT_FALSE(UnpackPixels(packed.substr(0, packed.size() - 20)));
    EXPECT_FALSE(UnpackPixels(packed + "RIFF"));
}

TEST_F(PicturesTest, AFaultGivesOneLine) {
    testing::internal::CaptureStderr();
    Show("broken", {80, 80});
    Show("missing", {80, 80});
    Show("missing", {80, 80});
    for (int i = 0; i < 3; ++i) Draw();
    const std::string log = testing::internal::GetCapturedStderr();
    EXPECT_EQ(std::ranges::count(log, '\n'), 2) << log;
}

TEST_F(PicturesTest, MadePicturesAndTexturesLastAsLongAsTheyAreShown) {
    const auto& textures = dynamic_cast<RecordingRenderer&>(Renderer::GetInstance()).textures;
    auto kept = Pictures::GetInstance().Add("avatar", {1, 1, {1, 2, 3, 4}});
    Image& avatar = Show("avatar", {80, 80});
    Image& frame = Show("frame", {80, 80});
    Draw();
    kept = nullptr;
    Pictures::GetInstance().ReleaseUnused();
    EXPECT_EQ(textures.size(), 2u);

    avatar.GetObject().Destroy();
    frame.GetObject().Destroy();
    world.Tick();
    Pictures::GetInstance().ReleaseUnused();
    EXPECT_EQ(textures.size(), 0u);
}
