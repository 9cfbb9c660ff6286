// Which language the player gets, what a faulty table does, and whether the real one is complete.
#include "game/app/texts/LanguageManager.h"

#include "engine/base/Assets.h"
#include "engine/device/Store.h"
#include "engine/host/Host.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>

using enum LanguageType;

class LanguageManagerTest : public testing::Test {
protected:
    void SetUp() override { Store::Get().OpenInMemory(); }
    void TearDown() override {
        Assets::GetRoots() = mRoots;
        SetUp();
        texts.SetCurrentLanguage(English);
        texts.LoadTable();
    }

    void LoadTable(const std::string& table) {
        const std::filesystem::path folder = Host::GetInstance().GetDataFolder() / "language";
        std::filesystem::create_directories(folder / "texts");
        std::ofstream(folder / "texts/LanguageInfo_2010.txt", std::ios::binary) << table;
        Assets::GetRoots() = {folder};
        texts.LoadTable();
    }
    std::string Get(const char* key, LanguageType language) {
        texts.SetCurrentLanguage(language);
        return texts.GetText(key).value_or("none");
    }

    LanguageManager& texts = LanguageManager::GetInstance();
    const std::vector<std::filesystem::path> mRoots = Assets::GetRoots();
};

TEST_F(LanguageManagerTest, FollowsTheDeviceUntilThePlayerChooses) {
    const struct {
        const char* device;
        int chosen;
        LanguageType language;
    } cases[] = {
        {"nv_US", -1, English},
        {"zh_CN", -1, SimplifiedChinese},
        {"zh_TW", -1, ChineseTraditional},
        {"ko_KR", -1, Korean},
        {"fr_FR", int(Korean), Korean},
        {"fr_FR", LanguageCount, French},
        {"kok_IN", -1, English},
        {"de", -1, German},
    };
    for (const auto& [device, chosen, language] : cases) {
        setenv("LANG", device, 1);
        unsetenv("LANGUAGE");
        Store::Get().SetInt("pimMap_KeyCurrentLanguageType", chosen);
        texts.Load();
        EXPECT_EQ(texts.GetCurrentLanguage(), language) << device << ' ' << chosen;
    }
    unsetenv("LANG");
}

TEST_F(LanguageManagerTest, TellsEverybodyOnceAndRemembers) {
    struct Window : Mortal {
        int count = 0;
    } window;
    texts.onLanguageChanged.Add({&window, [&window] { ++window.count; }});
    texts.SetCurrentLanguage(German);
    texts.SetCurrentLanguage(German);
    EXPECT_EQ(window.count, 1);
    EXPECT_EQ(Store::Get().GetInt("pimMap_KeyCurrentLanguageType"), int(German));
    texts.onLanguageChanged.Clear();
}

TEST_F(LanguageManagerTest, ReadsWhatItCanOfAFaultyTable) {
    LoadTable("twice\told\r\n"
              "\r\n"
              "twice\tone\ntwo\tx\tzwei\r\n"
              "short");
    EXPECT_EQ(Get("twice", English), "one\ntwo");
    EXPECT_EQ(Get("twice", SimplifiedChinese), "zwei");
    EXPECT_EQ(Get("twice", Korean), "");
    EXPECT_EQ(Get("short", English), "");
    EXPECT_EQ(Get("missing", English), "none");
    EXPECT_EQ(Get("", English), "none");
}

// The code replaces these numbers by others, so the texts need them in every language.
TEST_F(LanguageManagerTest, EveryTextIsThereInEveryLanguage) {
    texts.LoadTable();
    const std::string table = Assets::Read("texts/LanguageInfo_2010.txt").value();
    int count = 0;
    for (std::size_t row = 0; row < table.size(); row = table.find("\r\n", row) + 2) {
        const std::string key = table.substr(row, table.find('\t', row) - row);
        const std::string english = Get(key.c_str(), English);
        for (int language = 0; language < LanguageCount; ++language) {
            const std::string text = Get(key.c_str(), LanguageType(language));
            EXPECT_FALSE(text.empty()) << key << ' ' << language;
            for (const char* number : {"5555", "55", "10", "3"})
                EXPECT_TRUE(text.find(number) != text.npos || english.find(number) == english.npos)
                    << key << ": " << text;
        }
        ++count;
    }
    EXPECT_GT(count, 100);
}
