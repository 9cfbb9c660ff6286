// A designer at work: draws a level with the mouse, saves it, and plays it.
#include "engine/device/Store.h"
#include "engine/picture/Sprite.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/board/GamePlay.h"
#include "game/board/level/GuideInfo.h"
#include "game/board/records/BoardSpace.h"
#include "game/editor/board/LevelEditorManager.h"
#include "game/editor/board/PieceLook.h"
#include "game/editor/dialogs/EditorLevelElement.h"
#include "game/editor/map/ZazeMapEditor.h"
#include "game/editor/panel/CardSelectElement.h"
#include "game/editor/panel/CardSelectWindow.h"
#include "game/editor/panel/LevelEditorWindow.h"
#include "game/levelflow/end/LevelWin.h"
#include "game/levelflow/play/GameWindow.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/timed/TimeLimitedLevelManager.h"
#include "tests/app/WindowTest.h"
#include "tests/editor/EditorFolder.h"

class EditorSceneTest : public WindowTest {
protected:
    EditorSceneTest() {
        std::filesystem::create_directories(folder / "LevelFile");
        EditorModeSwitch::Enter(folder);
        GamePlay::mLevelInfo = nullptr;
        GamePlay::mGameStatus = {};
        LevelEditorManager::mFailNum = 0;
        world.SetCanvasSize({720, 1280});
    }
    ~EditorSceneTest() override {
        EditorModeSwitch::IsEditorMode = false;
        EditorModeSwitch::dataPath = before;
        GamePlay::mLevelInfo = nullptr;
        std::filesystem::remove_all(folder);
    }

    LevelEditorManager& OpenEditor() {
        world.GetScenes().Load("EditorScene");
        Run(0.7f);
        return *LevelEditorManager::GetInstance();
    }
    void Choose(int card) {
        Get("CardSelectWindow").Get<CardSelectWindow>()->SelectCard(GetCards()[std::size_t(card)]);
    }
    void TapCell(int x, int y) {
        const Camera& camera = LevelEditorManager::GetInstance()->GetCamera();
        world.Tap(camera.GetObject().ToCanvas(GetCentre(x, y)));
        world.Tick();
    }

    const std::filesystem::path folder = testing::TempDir() + "designer" + std::to_string(getpid());
    const std::string before = EditorModeSwitch::dataPath;
    static constexpr int cells = 0, redCube = 4;
};

TEST_F(EditorSceneTest, ALevelIsDrawnWithClicksSavedAndPlayed) {
    LevelEditorManager& editor = OpenEditor();
    EXPECT_EQ(editor.mEditorLevelInfo.mId, 1);
    Choose(cells);
    TapCell(46, 53);
    EXPECT_FALSE(editor.IsBoardCell(46, 53)); // in the tick of the tap
    Choose(redCube);
    TapCell(48, 47);
    TapCell(46, 53); // there is no cell now
    LevelEditorWindow::GetInstance()->SetTargetKind(0, {EItemType::cube, EColorType::red});
    LevelEditorWindow::GetInstance()->SetTargetCount(0, 30);
    Tap(Get("LevelEditorWindow"), "保存");
    std::string fault;
    const auto saved = ReadLevelFile(ReadFile(folder / "LevelFile/qv_level_0001.bytes").value_or(""), fault);
    ASSERT_TRUE(saved) << fault;
    EXPECT_EQ(saved->mCells.size(), 80u);

    TapCell(50, 53); // not saved
    Tap(Get("LevelEditorWindow"), "试玩");
    Run(6);
    ASSERT_TRUE(GamePlay::GetInstance());
    EXPECT_EQ(GamePlay::GetInstance()->GetCell(46, 53), nullptr);
    const ItemData* const cube = GamePlay::GetInstance()->GetItemAt(48, 45); // it has fallen
    ASSERT_TRUE(cube);
    EXPECT_EQ(cube->mColor, EColorType::red);
    EXPECT_EQ(OpenEditor().GetCell(50, 53)->GetItemType(), EItemType::cube); // still there
    Tap(Get("LevelEditorWindow"), "试玩");
    Run(6);
    world.GetScenes().Load("MapScene"); // where its windows lead
    Run(1);
    EXPECT_EQ(OpenEditor().GetCell(50, 53)->GetItemType(), EItemType::cube);
}

// Gold levels, those against the clock, those of events, and one that nobody has yet: whoever has played one wants to go
// on drawing it.
TEST_F(EditorSceneTest, LevelsThatAreNotOnTheMapArePlayedToo) {
    TimeLimitedLevelManager::GetInstance().Init();
    SmallGameManager::GetInstance().Init();
    const std::string before = Store::Get().GetString("qv_KeyStarNum_SummerDayCopyManager");
    const std::string level = WriteLevelFile(DrawLevel("moves 9\ngoal cube red 9\ndrop cube red 1\nboard\nr r r"));
    for (const auto& [id, kind] :
         {std::pair(20001, LevelKind::gold_level), std::pair(21002, LevelKind::time_limited_level),
          std::pair(11004, LevelKind::normal), std::pair(3551, LevelKind::normal)}) {
        WriteFile(LevelFolder::GetPath(LevelFiles::GetLevelName(id)), level);
        OpenEditor().OpenLevel(id, 0);
        Tap(Get("LevelEditorWindow"), "试玩");
        Run(6);
        ASSERT_TRUE(GamePlay::mLevelInfo) << id;
        EXPECT_EQ(GamePlay::mLevelInfo->mKind, kind);
        EXPECT_TRUE(GamePlay::GetInstance()->GetCell(46, 45)) << id;
        if (kind == LevelKind::normal) BookLevelWin();
        EXPECT_EQ(OpenEditor().mEditorLevelInfo.mId, id);
    }
    world.GetScenes().Load("MapScene"); // where the windows of events wait for their players
    Run(1);
    EXPECT_EQ(Store::Get().GetString("qv_KeyStarNum_SummerDayCopyManager"), before);
    EXPECT_EQ(ProgressManager::GetInstance().mCurrentLevel, 0);
    SmallGameManager::GetInstance().mCurrentId = -1;
}

TEST_F(EditorSceneTest, AGuideIsShownWhenItsLevelIsTheNextToWin) {
    WriteFile(LevelFolder::GetPath("qv_level_0031"),
              WriteLevelFile(DrawLevel("moves 9\ngoal cube red 9\ndrop cube red 1\nboard\nr r r")));
    GuideInfo guide;
    guide.mCells = {{47, 45}};
    WriteFile(LevelFolder::GetPath("guide_0031"), WriteGuideFile(guide));
    for (const bool isReached : {false, true}) {
        if (isReached) Reach(30);
        OpenEditor().OpenLevel(31, 0);
        Tap(Get("LevelEditorWindow"), "试玩");
        Run(8);
        EXPECT_EQ(PanelHelper::IsShown("GuideWindow_Simple"), isReached);
    }
    EXPECT_EQ(GamePlay::mGameStatus.mGuideCells, guide.mCells);
}

TEST_F(EditorSceneTest, PicturesOfAllLevelsEndWithTheOneThatWasPlayed) {
    const std::string level = WriteLevelFile(DrawLevel("moves 9\ngoal cube red 9\ndrop cube red 1\nboard\nr r r"));
    for (const int id : {31, 32, 33}) WriteFile(LevelFolder::GetPath(LevelFiles::GetLevelName(id)), level);
    int taken = 0;
    for (const float seconds : {0.7f, 5.f}) { // he leaves in the middle of it, or waits
        OpenEditor().OpenLevel(31, 0);
        Tap(Get("LevelEditorWindow"), "试玩");
        Run(6);
        GameWindow::GetInstance()->StartScreenshots([&](const std::string&) { return ++taken > 0; });
        Run(seconds);
        EXPECT_EQ(OpenEditor().mEditorLevelInfo.mId, 31);
    }
    EXPECT_EQ(taken, 1 + 3);
}

// Otherwise the board would wait for a tap that nobody can make.
TEST_F(EditorSceneTest, ALessonEndsWhereItsCubesAreGone) {
    Reach(1);
    for (const auto& [rows, isTaught] :
         {std::pair("r r r r r\nr r r r r\n", true), std::pair("r r B B B\nr r B B B\n", false),
          std::pair("r r C C C\nr r C C C\n", false)}) {
        WriteFile(LevelFolder::GetPath("qv_level_0002"),
                  WriteLevelFile(DrawLevel("at 47 48\nmoves 9\ngoal cube red 9\ndrop cube red 1\nB = box\n"
                                           "C = cube red chains 1\nboard\n" +
                                           std::string(rows))));
        OpenEditor().OpenLevel(2, 0);
        Tap(Get("LevelEditorWindow"), "试玩");
        Run(8);
        EXPECT_EQ(PanelHelper::IsShown("Guide_2_Window"), isTaught) << rows;
    }
}

TEST_F(EditorSceneTest, WhoOnlyTouchesTheNumberLosesNothing) {
    LevelEditorManager& editor = OpenEditor();
    Choose(cells);
    TapCell(46, 53);
    InputField* const number = Get("LevelEditorWindow").GetAll<InputField>()[0];
    number->Edit();
    world.GetInput().SetFocus(nullptr);
    EXPECT_FALSE(editor.IsBoardCell(46, 53));
    number->onEnded("2");
    EXPECT_TRUE(editor.IsBoardCell(46, 53)); // of another level
}

TEST_F(EditorSceneTest, AFieldShowsWhatTheLevelHas) {
    OpenEditor();
    InputField* const moves = Get("LevelEditorWindow").GetAll<InputField>()[1];
    for (const char* const typed : {"1.5", "x", "12"}) {
        moves->Edit();
        moves->text = typed;
        world.GetInput().SetFocus(nullptr);
        EXPECT_EQ(moves->text, std::to_string(LevelEditorManager::GetInstance()->mEditorLevelInfo.mMoves)) << typed;
    }
    EXPECT_EQ(moves->text, "12");
}

TEST_F(EditorSceneTest, WhoComesFromTheMapGetsNoEasierFile) {
    LevelEditorManager::mFailNum = 5; // was tried out, and the way back led past the editor
    EXPECT_EQ(OpenEditor().GetFileName(), "qv_level_0001");
}

// The click that ends the typing is for the file that stood there, and a double one doesn't reach the next.
TEST_F(EditorSceneTest, ADeletedFileIsTheOneThatWasClicked) {
    const std::string level = WriteLevelFile(DrawLevel("moves 9\ngoal cube red 9\ndrop cube red 1\nboard\nr r r"));
    const auto getPath = [](int fails) { return LevelFolder::GetPath(LevelFiles::GetLevelName(1, fails)); };
    for (const int fails : {0, 3, 5, 7}) WriteFile(getPath(fails), level);
    OpenEditor();
    Object& first = Open("EditorDifficultyReviseWindow").GetAll<EditorLevelElement>()[1]->GetObject();
    Run(1);
    first.GetAll<InputField>()[0]->Edit();
    world.GetInput().Type({Key::Text, "6"});
    world.Tick();
    for (int tap = 0; tap < 3; ++tap) {
        world.Tap(first.GetAll<PointerListener>()[1]->GetObject().ToCanvas());
        Run(0.3f);
    }
    for (const auto& [fails, isThere] :
         {std::pair(3, false), std::pair(6, false), std::pair(5, true), std::pair(7, true)})
        EXPECT_EQ(std::filesystem::exists(getPath(fails)), isThere) << fails;
}

TEST_F(EditorSceneTest, ASliderLeadsToWhatWaits) {
    const LevelEditorManager& editor = OpenEditor();
    const float height = editor.GetCamera().GetPoint().y;
    const std::vector<InputField*> numbers = Get("LevelEditorWindow").GetAll<InputField>();
    numbers[4]->onEnded("1"); // one group above the board, and two below it
    numbers[5]->onEnded("2");
    Object& slider = Get("LevelEditorWindow").GetAll<EditorSlider>()[1]->GetObject();
    for (const auto& [end, rows] : {std::pair(190, 9), std::pair(-190, -8)}) {
        Run(1);
        world.Tap(slider.ToCanvas({0, float(end)}));
        world.Tick();
        EXPECT_NEAR(editor.GetCamera().GetPoint().y - height, float(rows) * cellSize, 0.01f);
    }
}

// Otherwise the same drag would go on in the next row.
TEST_F(EditorSceneTest, ABoardThatGrowsStaysUnderTheMouse) {
    LevelEditorManager& editor = OpenEditor();
    editor.SetCameraSize(1);
    editor.mEditorLevelInfo.mDropGroups = 1;
    const float height = editor.GetCamera().GetPoint().y;
    Choose(cells);
    TapCell(50, 54);
    EXPECT_TRUE(editor.IsBoardCell(50, 54));
    EXPECT_EQ(editor.GetCamera().GetPoint().y, height);
}

TEST_F(EditorSceneTest, ASecondTapPutsACardBack) {
    const LevelEditorManager& editor = OpenEditor();
    const Object& card = Get("CardSelectWindow").GetAll<CardSelectElement>()[redCube]->GetObject();
    for (const bool isChosen : {true, false, true}) {
        Run(0.1f);
        world.Tap(card.ToCanvas());
        world.Tick();
        EXPECT_EQ(editor.mSelectElement != nullptr, isChosen);
    }
}

// Such as a compass that points up and one that points left.
TEST_F(EditorSceneTest, NoTwoPiecesLookAlike) {
    std::set<std::string> looks;
    for (const CardInfo& card : GetCards()) {
        if (card.IsGate()) continue; // they have numbers
        Object& drawn = world.GetRoot().AddChild("drawn");
        PieceLook::AddCard(drawn, card, 56);
        std::string look;
        drawn.ForEach([&](const Object& part) {
            const Sprite* const sprite = part.Get<Sprite>();
            look += fmt::format("{} {} {} ", sprite ? sprite->picture : "", part.rotation, part.scale.x);
        });
        EXPECT_TRUE(looks.insert(look).second) << card.mId;
    }
}

TEST_F(EditorSceneTest, ADamagedFileIsNeitherOpenedNorOverwritten) {
    WriteFile(folder / "LevelFile/qv_level_0002.bytes", std::string(100, 'x'));
    LevelEditorManager& editor = OpenEditor();
    Tap(Get("LevelEditorWindow"), "下一关");
    EXPECT_EQ(editor.mEditorLevelInfo.mId, 1);
    Tap(Get("LevelEditorWindow"), "保存");
    EXPECT_EQ(ReadFile(folder / "LevelFile/qv_level_0002.bytes"), std::string(100, 'x'));
}

TEST_F(EditorSceneTest, TheFirstCellOfADragDecides) {
    LevelEditorManager& editor = OpenEditor();
    Choose(cells);
    TapCell(48, 50);
    const auto drag = [&](int from, int to, int toRow = 50) {
        const Object& content = editor.GetCamera().GetObject();
        world.GetInput().Press(content.ToCanvas(GetCentre(from, 50)));
        world.Tick();
        world.GetInput().Move(content.ToCanvas(GetCentre(to, toRow)));
        world.Tick();
        world.GetInput().Release(content.ToCanvas(GetCentre(to, toRow)));
        world.Tick();
    };
    drag(47, 50); // quickly
    for (int x = 47; x <= 50; ++x) EXPECT_FALSE(editor.IsBoardCell(x, 50)) << x;
    drag(49, 52);
    for (int x = 49; x <= 52; ++x) EXPECT_TRUE(editor.IsBoardCell(x, 50)) << x;
    drag(48, 48, 41); // the palette hides that row
    EXPECT_TRUE(editor.IsBoardCell(48, 50));
    EXPECT_FALSE(editor.IsBoardCell(48, 41));
    editor.SetCameraSize(1);
    drag(61, 55); // from beyond what can be edited
    EXPECT_FALSE(editor.IsBoardCell(55, 50));
}

TEST_F(EditorSceneTest, ALevelIsMovedOnTheMap) {
    MapBlocks& map = MapBlocks::GetInstance();
    const MapBlocks before = map;
    MapBlocks::Points points = map.GetPoints();
    for (std::size_t i = 0; i < points[3].size(); ++i)
        points[3][i] = {0, 130 * (float(i) - 4)}; // leaves room beside it
    map = MapBlocks(points, map.GetPlaces());
    OpenEditor().OpenLevel(110, 0);
    Choose(cells);
    TapCell(46, 53); // not saved
    Tap(Get("LevelEditorWindow"), "地图");
    Run(2);
    Object& window = Get("ZazeMapEditor");
    const auto drag = [&](Vec2 way) {
        const Vec2 level = ZazeMap::GetInstance()->GetLevelScreenPosition(109);
        world.GetInput().Press(level);
        world.Tick();
        for (const float part : {0.5f, 1.f}) {
            world.GetInput().Move(level + way * part);
            world.Tick();
        }
        world.GetInput().Release(level + way);
        world.Tick();
        return ZazeMap::GetInstance()->GetLevelScreenPosition(109) - level;
    };
    EXPECT_EQ(drag({40, -20}), (Vec2{40, -20}));
    const Vec2 shown = ZazeMap::GetInstance()->GetLevelScreenPosition(109);
    EXPECT_TRUE(std::ranges::any_of(window.GetAll<LevelPoint>(), [&](const LevelPoint* level) {
        return (level->GetObject().ToCanvas() - shown).Length() < 1;
    }));
    const Vec2 moved = map.GetLevelPosition(109);
    window.Get<ZazeMapEditor>()->Save(folder / "map");
    EXPECT_EQ(
        MapBlocks(MapBlocks::ReadPoints(ReadFile(folder / "map/points.txt").value_or("")), {}).GetLevelPosition(109),
        moved);

    drag({-60, 0});
    window.Get<ZazeMapEditor>()->Save(folder / "map/points.txt"); // is no folder
    Tap(window, "退出");
    ASSERT_TRUE(Says(window, "还没有保存"));
    Tap(window, "不保存");
    EXPECT_EQ(map.GetLevelPosition(109), moved);
    EXPECT_FALSE(PanelHelper::IsShown("ZazeMapEditor"));
    EXPECT_FALSE(LevelEditorManager::GetInstance()->IsBoardCell(46, 53));
    map = before;
}
