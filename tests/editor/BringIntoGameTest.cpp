// The way of a level from the editor into the game and back: it is drawn, built, and found as the designer has saved it.
#include "game/editor/tools/BringIntoGame.h"

#include "engine/base/Assets.h"
#include "engine/base/File.h"
#include "game/board/level/GuideInfo.h"
#include "game/editor/model/EditorBoard.h"
#include "game/editor/tools/GameLevels.h"
#include "tests/editor/EditorFolder.h"

#include <cstdlib>

namespace {

constexpr const char *board = "moves 20\ngoal box 2\ngoal cube red 9\ndrop cube red 1\nB = box\nC = candy level 2\n"
                              "board\nr r b b g g y y\nB B * * * * C C\n",
                     *easierBoard = "moves 20\ngoal box 1\ndrop cube red 1\nB = box\nboard\nr r b b g g y y\n- B * *\n";

class BringIntoGameTest : public EditorFolder {
protected:
    BringIntoGameTest() { WriteFile(levels / "guides.txt", "# What the fox says\n"); }

    static void SaveAsEditor(const std::string& name, LevelFile level, int moves = 20) {
        EditorBoard edited;
        EXPECT_EQ(edited.TakeLevel(level), "");
        edited.mEditorLevelInfo.mMoves = moves;
        Save(name, edited.GetLevel());
    }
    static void SaveGuide(const GuideInfo& guide) {
        WriteFile(LevelFolder::GetPath("guide_0031"), WriteGuideFile(guide));
    }

    void Build() const { // as tools/levels/CMakeLists.txt does
        std::error_code none;
        const auto tools = std::filesystem::read_symlink("/proc/self/exe", none).parent_path() / "tools/levels/levels",
                   sources = Assets::GetTemplateFolder().parent_path() / "tools/guides.py";
        std::filesystem::create_directories(built);
        const auto run = [](const std::string& command) { EXPECT_EQ(std::system(command.c_str()), 0) << command; };
        run(fmt::format("{} make {} {}", tools.string(), levels.string(), built.string()));
        run(fmt::format("{} {} {}/guides.txt", sources.string(), built.string(), levels.string()));
    }
    static LevelFile ReadLevel(const std::filesystem::path& file) {
        std::string fault;
        return ReadLevelFile(ReadFile(file).value_or(""), fault).value_or(LevelFile());
    }

    const std::filesystem::path levels = folder / "levels", built = folder / "LevelData";
};

GuideInfo MakeGuide() {
    GuideInfo guide;
    guide.mCells = {{50, 46}, {47, 45}};
    for (int i = 0; i < LanguageCount; ++i)
        guide.mText.SetText(LanguageType(i), fmt::format("Text \\ {} # 100%: ", i) + "ü ");
    guide.mText.mJapanese = "　となりのキューブを消して、おりを開けよう！";
    return guide;
}

} // namespace

TEST_F(BringIntoGameTest, TheBuildMakesWhatTheEditorHasSaved) {
    SaveAsEditor("qv_level_0031", DrawLevel(board));
    SaveAsEditor("qv_level_0031_3", DrawLevel(board), 27);
    SaveAsEditor("qv_level_0031_5", DrawLevel(easierBoard));
    GuideInfo guide = MakeGuide();
    SaveGuide(guide);
    guide.mText.Simplify();
    EXPECT_EQ(BringIntoGame(31, levels), "");
    Build();
    for (const char* const name : {"qv_level_0031", "qv_level_0031_3", "qv_level_0031_5"})
        EXPECT_EQ(WriteLevelFile(ReadLevel(built / name)), WriteLevelFile(ReadLevel(LevelFolder::GetPath(name))))
            << name;
    EXPECT_EQ(ReadFile(built / "difficulty_revise_txt.txt"), "\xEF\xBB\xBF"
                                                             "31,3\r\n31,5\r\n");
    auto found = ReadGuideFile(ReadFile(built / "guide_0031").value_or(""));
    ASSERT_TRUE(found);
    EXPECT_NE(found->mText, guide.mText); // the build marks phrases
    found->mText.Simplify();
    EXPECT_EQ(found->mText, guide.mText);
    EXPECT_EQ(found->mCells, guide.mCells);

    EXPECT_TRUE(Read("levels/guides.txt").starts_with("# What the fox says\n\nguide_0031 50,46 47,45\nen       Text"));

    // What somebody has written there by hand stays, and what the designer deletes goes.
    std::string byHand = "# Crates\n" + Read("levels/0031.txt");
    byHand.replace(byHand.find("scores 0 0"), 10, "scores 1 2"); // nobody reads these, and the editor doesn't keep them
    WriteFile(levels / "0031.txt", byHand);
    std::filesystem::remove(LevelFolder::GetPath("qv_level_0031_5"));
    EXPECT_EQ(BringIntoGame(31, levels), "");
    EXPECT_EQ(Read("levels/0031.txt"), byHand);
    Build();
    EXPECT_FALSE(std::filesystem::exists(built / "qv_level_0031_5"));
}

TEST_F(BringIntoGameTest, AGuideLeavesTheTextsAfterIt) {
    const std::string shared = "\n# For many levels\n\ntogether\nen       Both of them\n";
    SaveAsEditor("qv_level_0031", DrawLevel(board));
    GuideInfo guide = MakeGuide();
    for (const char* const text : {"First", "Second"}) {
        guide.mText.mEnglish = text;
        SaveGuide(guide);
        EXPECT_EQ(BringIntoGame(31, levels), "");
        if (text == std::string("First")) WriteFile(levels / "guides.txt", Read("levels/guides.txt") + shared);
    }
    EXPECT_NE(Read("levels/guides.txt").find("Second"), std::string::npos);
    EXPECT_TRUE(Read("levels/guides.txt").ends_with(shared));
}

// The build lights kinds of piece, which a new board may lack, and takes texts that many levels share.
TEST_F(BringIntoGameTest, ALevelThatIsDrawnAnewKeepsItsGuide) {
    const auto roots = Assets::GetRoots();
    Assets::GetRoots().insert(Assets::GetRoots().begin(), folder);
    std::string texts;
    for (const Language& language : Languages) texts += std::string(language.code) + " Sweets\n";
    for (const bool isShared : {false, true}) {
        WriteFile(levels / "guides.txt", (isShared ? "sweets\n" : "\nguide_0031\n") + texts);
        WriteFile(levels / "0031.txt", (isShared ? "guide sweets candy cube\n" : "") + std::string(board));
        Build();
        const auto guide = ReadGuideFile(ReadFile(built / "guide_0031").value_or(""));
        ASSERT_TRUE(guide);
        SaveGuide(*guide);
        const std::string before = Read("levels/guides.txt");
        SaveAsEditor("qv_level_0031", DrawLevel(board), 15); // its board is the same
        EXPECT_EQ(BringIntoGame(31, levels), "");
        EXPECT_EQ(Read("levels/guides.txt"), before);
        EXPECT_EQ(ReadLevelNotes(Read("levels/0031.txt")).guide, isShared ? "sweets candy cube" : "");
        LevelFile swapped = DrawLevel(board);
        std::swap(swapped.mTargets[0], swapped.mTargets[1]);
        SaveAsEditor("qv_level_0031", swapped);
        EXPECT_EQ(BringIntoGame(31, levels), "");
        Build();
        EXPECT_EQ(ReadFile(built / "guide_0031"), WriteGuideFile(*guide)) << isShared;
        if (isShared) SaveGuide(GuideInfo()); // none is wanted any more
        else std::filesystem::remove(LevelFolder::GetPath("guide_0031"));
        EXPECT_EQ(BringIntoGame(31, levels), "");
        Build();
        EXPECT_FALSE(std::filesystem::exists(built / "guide_0031")) << isShared;
        SaveGuide(*guide);
        SaveAsEditor("qv_level_0031", DrawLevel(easierBoard));
        EXPECT_EQ(BringIntoGame(31, levels), "");
        Build();
        EXPECT_EQ(ReadFile(built / "guide_0031"), WriteGuideFile(*guide)) << isShared;
    }
    Assets::GetRoots() = roots;
}

TEST_F(BringIntoGameTest, EasierFilesGetTheNewBoardUnlessTheirOwnWasEdited) {
    const auto roots = Assets::GetRoots();
    Assets::GetRoots().insert(Assets::GetRoots().begin(), folder);
    WriteFile(levels / "0031.txt", "easier 3 27\neasier 5 40\neasier 8 50\n" + std::string(board));
    Build();
    GameLevels::Follow();
    LevelFile ownBoard = DrawLevel(board);
    ownBoard.mCells.pop_back();
    SaveAsEditor("qv_level_0031_5", DrawLevel(board), 41);
    SaveAsEditor("qv_level_0031_8", ownBoard, 50);
    SaveAsEditor("qv_level_0031_12", DrawLevel(board), 60); // new
    for (const char* const drawing : {easierBoard, "moves 9\ngoal cube red 9\ndrop cube red 1\nboard\nr r r\n"}) {
        SaveAsEditor("qv_level_0031", DrawLevel(drawing));
        EXPECT_EQ(BringIntoGame(31, levels), "");
        Build();
        GameLevels::Follow();
        const std::size_t size = DrawLevel(drawing).mCells.size();
        for (const auto& [fails, moves, cells] :
             {std::tuple(3, 27, size), std::tuple(5, 41, size), std::tuple(8, 50, ownBoard.mCells.size()),
              std::tuple(12, 60, size)}) {
            const LevelFile easier = ReadLevel(built / fmt::format("qv_level_0031_{}", fails));
            EXPECT_EQ(std::pair(easier.mMoveLimit, easier.mCells.size()), std::pair(moves, cells)) << drawing;
        }
    }
    Assets::GetRoots() = roots;
}

TEST_F(BringIntoGameTest, AFullDiskNeitherTakesTheGuideNorStopsTheBuild) {
    const auto roots = Assets::GetRoots();
    Assets::GetRoots().insert(Assets::GetRoots().begin(), folder);
    std::string texts;
    for (const Language& language : Languages) texts += std::string(language.code) + " Sweets\n";
    WriteFile(levels / "guides.txt", "sweets\n" + texts);
    WriteFile(levels / "0031.txt", "easier 5 40\neasier 8 50\nguide sweets candy\n" + std::string(board));
    WriteFile(levels / "0031_3.txt", board);
    Build();
    GameLevels::Follow();
    const std::string guide = Read("LevelData/guide_0031");
    const LevelFile level = DrawLevel(easierBoard);
    SaveAsEditor("qv_level_0031", level);
    SaveAsEditor("qv_level_0031_3", level);
    LevelFile ownBoard = DrawLevel(board);
    ownBoard.mCells.pop_back();
    SaveAsEditor("qv_level_0031_5", ownBoard, 41);
    SaveAsEditor("qv_level_0031_8", DrawLevel(board), 51); // gets the new board
    for (const std::filesystem::path& file :
         {levels / "guides.txt", LevelFolder::GetPath("qv_level_0031_8"), levels / "0031.txt", levels / "0031_5.txt"}) {
        const std::filesystem::path obstacle = file.string() + ".new"; // where it would be written
        std::filesystem::create_directories(obstacle / "full disk");
        EXPECT_NE(BringIntoGame(31, levels), "") << file;
        std::filesystem::remove_all(obstacle);
        Build();
        GameLevels::Follow();
        EXPECT_EQ(Read("LevelFile/guide_0031.bytes"), guide) << file;
    }
    EXPECT_EQ(BringIntoGame(31, levels), "");
    Build();
    EXPECT_EQ(ReadLevel(built / "qv_level_0031_8").mCells.size(), level.mCells.size());
    Assets::GetRoots() = roots;
}

TEST_F(BringIntoGameTest, NothingChangesWhileSomethingIsMissing) {
    SaveAsEditor("qv_level_0031", DrawLevel(board));
    GuideInfo guide = MakeGuide();
    for (const char* const nothing : {"", "\u3000"}) {
        guide.mText.mGerman = nothing;
        SaveGuide(guide);
        EXPECT_EQ(BringIntoGame(31, levels), "guide_0031: there is no text in de");
    }
    EXPECT_FALSE(std::filesystem::exists(levels / "0031.txt"));
    EXPECT_EQ(BringIntoGame(32, levels), "qv_level_0032: there is no such file");
}

TEST_F(BringIntoGameTest, OnlyWhatTheDesignerHasLeftAloneFollowsTheGame) {
    const std::string name = "qv_level_000";
    const auto roots = Assets::GetRoots();
    Assets::GetRoots().insert(Assets::GetRoots().begin(), folder);
    const auto make = [](int moves) {
        LevelFile level = DrawLevel(board);
        std::ranges::sort(level.mCells, {}, [](const LevelFileCell& cell) { return std::pair(cell.mX, cell.mY); });
        level.mMoveLimit = moves;
        return WriteLevelFile(level);
    };
    const auto update = [&](int moves, const std::string& hard) { // levels 1 to 5 of the game, and their copies
        for (int number = 1; number <= 5; ++number) WriteFile(built / (name + std::to_string(number)), make(moves));
        WriteFile(built / "level_hard_txt.txt", "\xEF\xBB\xBF" + hard);
        GameLevels::Follow();
    };
    const auto getMoves = [&](int number) {
        return ReadLevel(LevelFolder::GetPath(name + std::to_string(number))).mMoveLimit;
    };
    SaveAsEditor(name + "2", DrawLevel(board), 14); // that a colleague has sent
    update(10, "1,1\r\n2,1\r\n");
    EXPECT_EQ(getMoves(1), 10);
    EXPECT_EQ(getMoves(2), 14);
    SaveAsEditor(name + "2", DrawLevel(board), 15);
    SaveAsEditor(name + "3", DrawLevel(board), 11);
    std::filesystem::remove(LevelFolder::GetPath(name + "4"));
    WriteFile(folder / "LevelFile/level_hard_txt.txt", "1,1\r\n2,2\r\n");
    WriteFile(LevelFolder::GetPath(name + "5"), make(11));
    update(11, "3,1\r\n"); // the designer's levels 3 and 5 have come into the game
    update(12, "3,1\r\n");
    EXPECT_EQ(getMoves(1), 12);
    EXPECT_EQ(getMoves(2), 15);
    for (const char* const drawn : {"3", "5"}) {
        EXPECT_EQ(ReadLevel(LevelFolder::GetPath(name + drawn)).mMoveLimit, 12);
        EXPECT_EQ(ReadLevel(folder / "LevelFile_drawn" / (name + drawn + ".bytes")).mMoveLimit, 11); // as he had it
    }
    EXPECT_FALSE(std::filesystem::exists(folder / "LevelFile_drawn" / (name + "1.bytes")));
    EXPECT_EQ(getMoves(4), 12);
    EXPECT_EQ(Read("LevelFile/level_hard_txt.txt"), "\xEF\xBB\xBF"
                                                    "2,2\r\n3,1\r\n");
    Assets::GetRoots() = roots;
}

TEST_F(BringIntoGameTest, WhatTheDesignerHasDrawnStaysKeptAsHeHadIt) {
    const auto roots = Assets::GetRoots();
    Assets::GetRoots().insert(Assets::GetRoots().begin(), folder);
    const std::string own = "qv_level_0002", easier = own + "_5";
    const auto update = [&](int moves) {
        LevelFile level = DrawLevel(board);
        for (const std::string& name : {std::string("qv_level_0001"), own, easier, std::string("qv_level_0003")}) {
            level.mMoveLimit = moves;
            WriteFile(built / name, WriteLevelFile(level));
        }
        WriteFile(built / "level_hard_txt.txt", "");
        GameLevels::Follow();
    };
    update(10);
    SaveAsEditor(easier, DrawLevel(board), 11);
    update(11);
    const auto expectKept = [&](const char* when) {
        EXPECT_EQ(ReadLevel(folder / "LevelFile_drawn" / (easier + ".bytes")).mMoveLimit, 11) << when;
    };
    expectKept("the game has it");
    const auto interrupt = [&](const std::string& name, const auto& copy) {
        const std::string obstacle = LevelFolder::GetPath(name).string() + ".new"; // where it would be written
        std::filesystem::create_directories(obstacle + "/full disk");
        copy();
        std::filesystem::remove_all(obstacle);
        GameLevels::Follow();
    };
    interrupt("qv_level_0003", [&] { update(12); });
    expectKept("the copying was interrupted");
    std::filesystem::remove(LevelFolder::GetPath(own));
    GameLevels::Follow();
    expectKept("he wants the game's level back");
    EXPECT_EQ(ReadLevel(LevelFolder::GetPath(own)).mMoveLimit, 12);
    std::filesystem::remove(folder / "LevelFile/from_game.txt");
    std::filesystem::remove(LevelFolder::GetPath(own));
    interrupt(own, &GameLevels::Follow);
    expectKept("he has taken a colleague's levels, and the first start with them was interrupted");
    Assets::GetRoots() = roots;
}

TEST_F(BringIntoGameTest, CopyingTheGameGoesOnWhereItWasInterrupted) {
    const auto roots = Assets::GetRoots();
    Assets::GetRoots().insert(Assets::GetRoots().begin(), folder);
    for (const char* const name : {"qv_level_0001", "qv_level_0002", "qv_level_0003"})
        WriteFile(built / name, WriteLevelFile(DrawLevel(board)));
    WriteFile(built / "level_hard_txt.txt", "2,1\r\n");
    const std::string obstacle = LevelFolder::GetPath("qv_level_0002").string() + ".new"; // where it would be written
    std::filesystem::create_directories(obstacle + "/full disk");
    EXPECT_FALSE(GameLevels::Follow()); // or somebody would go on with old levels
    EXPECT_FALSE(std::filesystem::exists(LevelFolder::GetPath("qv_level_0003")));
    std::filesystem::remove_all(obstacle);
    EXPECT_TRUE(GameLevels::Follow());
    EXPECT_TRUE(std::filesystem::exists(LevelFolder::GetPath("qv_level_0003")));
    EXPECT_EQ(ReadLevel(LevelFolder::GetPath("qv_level_0002")).mMoveLimit, 20);
    Assets::GetRoots() = roots;
}
