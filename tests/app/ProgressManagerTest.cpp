// Stars are never lost, whatever is stored here or on the server.
#include "engine/base/Assets.h"
#include "engine/host/Host.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/LevelTables.h"
#include "game/app/native/NativeBridge.h"
#include "tests/app/AppTest.h"

#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <string>
#include <vector>

namespace {

class ProgressManagerTest : public AppTest {
protected:
    ProgressManager& progress = ProgressManager::GetInstance();
};

} // namespace

TEST_F(ProgressManagerTest, OpensTheLevelAfterTheLastThatHasStars) {
    EXPECT_EQ(progress.mCurrentLevel, 0);
    progress.SetStars(0, 2);
    progress.SetStars(29, 1);
    progress.SetStars(0, 1);
    progress.AddFailCount(30);
    progress.SetScore(0, 1520);
    LoadManagers();
    EXPECT_EQ(progress.mCurrentLevel, 30);
    EXPECT_TRUE(progress.GetLevel(30)->mUnlocked);
    EXPECT_FALSE(progress.GetLevel(31)->mUnlocked);
    EXPECT_EQ(progress.GetLevel(30)->mFailCount, 1);
    EXPECT_EQ(progress.GetTotalStars(), 3);
    progress.SetStars(ProgressManager::LevelCount - 1, 3);
    EXPECT_EQ(progress.GetLevel(progress.mCurrentLevel), nullptr);
}

TEST_F(ProgressManagerTest, ReadsWhatItCanOfADamagedList) {
    Store::Get().SetString("pimMap_KeyGameProgress", "3,x,,2");
    LoadManagers();
    EXPECT_EQ(progress.GetTotalStars(), 5);
    EXPECT_EQ(progress.mCurrentLevel, 4);
}

TEST_F(ProgressManagerTest, ReadsTablesWrittenOnAnySystem) {
    const auto folder = Host::GetInstance().GetDataFolder();
    std::filesystem::create_directories(folder / "LevelData");
    std::ofstream(folder / "LevelData/difficulty_revise_txt.txt") << "\xEF\xBB\xBF"
                                                                     "12,3\r\n12,5\r\n\r\n4000,1\r\n";
    std::ofstream(folder / "LevelData/level_hard_txt.txt") << "12,7\nx,1\n13,1";
    auto& roots = Assets::GetRoots();
    roots.insert(roots.begin(), folder);
    LoadManagers();
    roots.erase(roots.begin());
    EXPECT_EQ(progress.GetLevel(11)->mVariantThresholds, (std::vector<int>{3, 5}));
    EXPECT_EQ(progress.GetLevel(11)->mDifficulty, LevelDifficulty::veryHard);
    EXPECT_EQ(progress.GetLevel(12)->mDifficulty, LevelDifficulty::hard);
}

TEST_F(ProgressManagerTest, KeepsWhatTheEditorSaysAboutHardness) {
    const std::filesystem::path folder = testing::TempDir() + "hardness" + std::to_string(getpid());
    std::filesystem::create_directories(folder / "LevelFile");
    EditorModeSwitch::IsEditorMode = true;
    const std::string before = std::exchange(EditorModeSwitch::dataPath, folder / "data");
    for (const int index : {0, 4, 4, 7, 7, 7}) progress.CycleLevelHardness(index);
    std::filesystem::create_directories(folder / "LevelFile/level_hard_txt.txt.new/full disk");
    progress.CycleLevelHardness(7);
    EXPECT_EQ(progress.GetLevel(7)->mDifficulty, LevelDifficulty::normal);
    for (LevelInfo& level : progress.GetLevels()) level.mDifficulty = LevelDifficulty::normal;
    LevelTables::ReadHardness(progress.GetLevels());
    EXPECT_EQ(progress.GetLevel(0)->mDifficulty, LevelDifficulty::hard);
    EXPECT_EQ(progress.GetLevel(4)->mDifficulty, LevelDifficulty::veryHard);
    EXPECT_EQ(progress.GetLevel(7)->mDifficulty, LevelDifficulty::normal);
    EditorModeSwitch::IsEditorMode = false;
    EditorModeSwitch::dataPath = before;
    std::filesystem::remove_all(folder);
}

TEST_F(ProgressManagerTest, MergesWithTheServerAndSendsWhatIsBetterHere) {
    progress.SetStars(4, 3);
    progress.SetStars(5, 3);
    progress.SetScore(5, 1000);
    progress.SetStars(6, 1);
    std::vector<std::string> patches;
    const Handler server(onRecordChanged, [&](auto& patch) { patches.push_back(patch); });
    progress.MergeCloudProgress("5,2,1200;broken;;6,3,700;9999,1,1;8,1,50");
    LoadManagers();
    EXPECT_EQ(progress.GetLevel(5)->mStars, 3);
    EXPECT_EQ(progress.GetLevel(5)->mScore, 1200);
    EXPECT_EQ(progress.GetLevel(6)->mStars, 3);
    EXPECT_EQ(progress.mCurrentLevel, 9);
    EXPECT_EQ(patches, (std::vector<std::string>{R"({"Level_StarCount":{"Level_0005":"5,3,1200"}})",
                                                 R"({"Level_StarCount":{"Level_0004":"4,3,0"}})"}));
}

TEST_F(ProgressManagerTest, ExportsLevelsWithStars) {
    EXPECT_EQ(progress.ExportCloudProgress(), "{}");
    progress.SetStars(0, 3);
    progress.SetScore(0, 1520);
    progress.SetStars(2, 1);
    EXPECT_EQ(progress.ExportCloudProgress(), R"({"Level_0000":"0,3,1520","Level_0002":"2,1,0"})");
}
