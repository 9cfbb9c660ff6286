// Portraits come over the network once, and a faulty one changes nothing.
#include "game/app/widgets/AvatarImage.h"

#include "engine/base/File.h"
#include "engine/picture/Pictures.h"
#include "engine/render/Png.h"
#include "game/app/widgets/IconContainer.h"
#include "tests/app/AppTest.h"
#include "tests/engine/LoopbackServer.h"

#include <unistd.h>
#include <nlohmann/json.hpp>

namespace {

std::string MakePng() {
    const std::string file = testing::TempDir() + "portrait" + std::to_string(getpid()) + ".png";
    SavePng(file, {2, 1, {255, 0, 0, 255, 128, 0, 0, 128}});
    const std::string png = ReadFile(file).value_or("");
    std::filesystem::remove(file);
    return png;
}

struct SocialNetwork {
    std::string Answer(const std::string& request) {
        ++asked;
        return LoopbackServer::Ok(request.starts_with("GET /7/picture?type=normal ") ? png : "<html>");
    }
    const std::string png = MakePng();
    std::atomic<int> asked = 0;
    LoopbackServer server{[this](const std::string& request) { return Answer(request); }};
};

class AvatarImageTest : protected SocialNetwork, public AppTest {
protected:
    AvatarImageTest() : AppTest({{"parameters", {{"portraits", server.address}}}}) {}

    AvatarImage& Show(const std::string& user) {
        AvatarImage& image = world.GetRoot().AddChild("portrait").Add<AvatarImage>();
        image.ShowUser(user);
        for (int ms = 0; ms < 1000 && image.overridePicture.empty(); ++ms) {
            world.Tick();
            usleep(100);
        }
        return image;
    }
};

} // namespace

TEST_F(AvatarImageTest, EachPortraitIsDownloadedOnce) {
    AvatarImage& first = Show("7");
    const Picture* const picture = first.GetPicture();
    ASSERT_TRUE(picture);
    EXPECT_EQ(picture->size, (Vec2{2, 1}));
    EXPECT_EQ(Show("7").overridePicture, first.overridePicture);
    EXPECT_EQ(asked, 1);

    first.ShowUser("8"); // sends a page instead of a picture
    EXPECT_EQ(first.overridePicture, "");
    EXPECT_EQ(Show("8").overridePicture, "");
    const int before = asked;
    EXPECT_TRUE(Show("7/../8").overridePicture.starts_with("avatar_"));
    EXPECT_EQ(asked, before);
}

TEST_F(AvatarImageTest, APictureThatIsReplacedStaysWhereItIsShown) {
    IconContainer::GetInstance().SetSprite("jigsaw", {1, 1, {255, 0, 0, 255}});
    const auto shown = Pictures::GetInstance().Find("jigsaw");
    IconContainer::GetInstance().SetSprite("jigsaw", {3, 1, std::vector<std::uint8_t>(12, 255)});
    shown->texture->Get();
    Texture::LoadMissing();
    EXPECT_NE(shown->texture->Get(), 0u);
    EXPECT_EQ(Pictures::GetInstance().Find("jigsaw")->size, (Vec2{3, 1}));
}
