// From a designer's text to the names that the game draws.
#include "game/platform/RandomNameManager.h"

#include "engine/base/Assets.h"
#include "engine/base/File.h"
#include "game/editor/tools/RandomNameConverter.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <set>

TEST(RandomNameManager, DrawsFromTheListThatIsMadeOfAText) {
    const std::filesystem::path folder = testing::TempDir() + "names" + std::to_string(getpid());
    const std::filesystem::path text = folder / "text.txt", list = folder / "platform/random_name_bin.bytes";
    Assets::GetRoots().insert(Assets::GetRoots().begin(), folder);
    const auto draw = [] {
        RandomNameManager::GetInstance().Init();
        std::set<std::string> names;
        for (int i = 0; i < 200; ++i) names.insert(RandomNameManager::GetInstance().GetRandomName());
        return names;
    };
    WriteFile(text, "Ann\r\n\r\nZoë\n2\r\n \r\n");
    EXPECT_EQ(RandomNameConverter::ConvertNames(text, list), 3);
    const std::string bytes = ReadFile(list).value();
    EXPECT_EQ(bytes, std::string("\3\0\0\0\3\0Ann\6\0Zoë\n2\1\0 ", 20));
    EXPECT_EQ(draw(), (std::set<std::string>{"Ann", "Zoë\n2", " "}));

    WriteFile(text, std::string(70000, 'A')); // longer than a name can be: the old list stays
    EXPECT_EQ(RandomNameConverter::ConvertNames(text, list), std::nullopt);
    EXPECT_EQ(ReadFile(list), bytes);

    WriteFile(list, bytes.substr(0, 12)); // cut off within the second name
    EXPECT_EQ(draw(), (std::set<std::string>{"Ann", ""}));
    WriteFile(list, "\xff\xff\xff\x7f"); // two billion
    EXPECT_EQ(draw(), std::set<std::string>{""});

    Assets::GetRoots().erase(Assets::GetRoots().begin());
    std::filesystem::remove_all(folder);
    EXPECT_GT(draw().size(), 100u); // the game's own
}
