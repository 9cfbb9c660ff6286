// Pieces for won levels, from a day of the spring festival on, and how they are laid down.
#include "engine/base/File.h"
#include "engine/host/Host.h"
#include "engine/layout/ScrollView.h"
#include "engine/picture/Frame.h"
#include "engine/picture/Pictures.h"
#include "engine/render/Png.h"
#include "game/app/widgets/DragListener.h"
#include "game/app/widgets/IconContainer.h"
#include "game/events/PrizeChest.h"
#include "game/events/collect/jigsaw/PuzzleBoard.h"
#include "game/levelflow/end/WinStrip.h"
#include "game/shop/packs/PrizeList.h"
#include "tests/app/WindowTest.h"
#include "tests/engine/OffscreenWindow.h"

struct JigsawTest : WindowTest {
    JigsawTest() {
        Store::Get().OpenInMemory(); // who comes after a festival never sees its picture
        SetTime("2021-01-26 10:00:00");
        LoadManagers();
        Reach(100);
        Begin();
    }
    void Begin() {
        manager.Init();
        manager.CheckExpiry();
        manager.TryOpen();
    }
    PuzzleActivityManager& manager = PuzzleActivityManager::GetInstance();
};

// The picture is grey wherever no piece lies on it.
static bool IsGrey(const Pixels& board, int x, int y) {
    const std::uint8_t* const pixel = &board.rgba[std::size_t(4 * (y * board.width + x))];
    return pixel[0] == pixel[1] && pixel[1] == pixel[2];
}

TEST_F(JigsawTest, EverySecondWinBringsAPieceAndTheSecondOneAPrize) {
    for (int win = 1; win <= 4; ++win) EXPECT_EQ(manager.AddLevelWin(), win % 2 == 0) << win;
    EXPECT_TRUE(manager.ClaimPrize(1).IsEmpty());
    EXPECT_FALSE(manager.ClaimPrize(0).IsEmpty());
    const std::vector<int> pieces = manager.GetCurrentPicture()->GetGotPieces();
    manager.GetCurrentPicture()->PlacePiece(pieces[1]);
    Begin(); // the next start
    EXPECT_TRUE(manager.ClaimPrize(0).IsEmpty());
    EXPECT_EQ(manager.GetCurrentPicture()->GetGotPieces(), pieces);
    EXPECT_EQ(manager.GetCurrentPicture()->GetPlacedPieces(), std::vector{pieces[1]});
}

// A picture whose festival is over still gets its last pieces.
TEST_F(JigsawTest, APictureIsFinishedWithLaterWins) {
    SetTime("2021-03-01 10:00:00");
    Begin();
    EXPECT_EQ(manager.GetCurrentPicture(), nullptr);
    for (int win = 0; win < 2 * Puzzle::PieceCount; ++win) manager.AddLevelWin();
    EXPECT_TRUE(manager.GetPictures().back()->IsAllGot());
    EXPECT_FALSE(manager.AddLevelWin() || manager.AddLevelWin());
}

// The clock was ahead when he came, and is right now.
TEST_F(JigsawTest, AFestivalWithoutItsPictureDoesntOpen) {
    Store::Get().OpenInMemory();
    SetTime("2021-02-08 10:00:00");
    LoadManagers();
    Reach(100);
    SetTime("2021-01-26 10:00:00");
    Begin();
    EXPECT_FALSE(manager.IsValid());
}

TEST_F(JigsawTest, WhoReachesTheirLevelFindsThePicturesAtHome) {
    Store::Get().OpenInMemory();
    LoadManagers();
    Reach(19);
    Begin();
    Reach(20);
    EXPECT_EQ(manager.GetUnfinishedPicture(), nullptr);
    manager.Refresh();
    EXPECT_NE(manager.GetUnfinishedPicture(), nullptr);
}

// He taps to lay it down.
TEST_F(JigsawTest, TheLastPieceLeadsToItsPicture) {
    for (int win = 0; win < 2 * Puzzle::PieceCount; ++win) manager.AddLevelWin();
    Object& strip = *Template::Get("GetPuzzleWidget")->Make(world.GetRoot());
    strip.SetActive(true);
    strip.Get<WinStrip>()->PlayWon();
    Run(4);
    Tap(strip, "0/2");
    EXPECT_TRUE(Get("PinTuWindow").IsShown());
}

TEST_F(JigsawTest, DamagedListsKeepTheirSoundPieces) {
    Store::Get().SetString("PuzzleSpringFestival_HasGet", "3,3,-1,16,5,");
    Begin();
    EXPECT_EQ(manager.GetCurrentPicture()->GetGotPieces(), (std::vector{3, 5}));
}

TEST_F(JigsawTest, EightMorePicturesAreStillToCome) {
    Object& window = Open("PuzzleListWindow");
    Run(1);
    std::vector<PointerListener*> cards;
    for (const Text* text : window.GetAll<Text>())
        if (text->text == "New pictures are on their way!" && text->GetObject().IsShown())
            cards.push_back(text->GetObject().GetAbove<PointerListener>());
    ASSERT_EQ(cards.size(), 8u);
    cards[7]->onClick(&cards[7]->GetObject());
    EXPECT_TRUE(PanelHelper::IsShown("SimpleInfoTipWindow"));
}

TEST_F(JigsawTest, AChestIsGoneOnceItsPrizeIsTaken) {
    for (int win = 0; win < 4; ++win) manager.AddLevelWin();
    Object& window = Open("PinTuWindow");
    Run(1);
    const auto countChests = [&] {
        const auto chests = window.GetAll<PrizeChest>();
        return std::ranges::count_if(chests, [](const PrizeChest* chest) { return chest->GetObject().IsShown(); });
    };
    EXPECT_EQ(countChests(), 3);
    Object& chest = window.GetAll<PrizeChest>()[0]->GetObject();
    for (int tap = 0; tap < 2; ++tap) chest.Get<PointerListener>()->onClick(&chest);
    Run(1);
    EXPECT_TRUE(PanelHelper::IsShown("MultiItemGetWindow"));
    EXPECT_EQ(countChests(), 2);
}

TEST_F(JigsawTest, WhatAChestHoldsShowsUntilTheNextTap) {
    world.SetCanvasSize({720, 1280});
    panels.GetObject().SetSize({720, 1280});
    Object& window = Open("PinTuWindow");
    Run(1);
    const std::vector<PrizeChest*> chests = window.GetAll<PrizeChest>();
    Object& contents = window.GetAll<PrizeList>()[0]->GetObject();
    const auto tap = [&](const Object& object) {
        world.Tap(object.ToCanvas());
        Run(1);
        return contents.IsShown() ? contents.GetAll<Text>()[0]->text : "";
    };
    EXPECT_EQ(tap(chests[2]->GetObject()), "×200");
    EXPECT_EQ(tap(chests[2]->GetObject()), "×200"); // its own chest doesn't count
    EXPECT_EQ(tap(chests[1]->GetObject()), "");
    EXPECT_EQ(tap(chests[1]->GetObject()), "×100");
    EXPECT_EQ(tap(contents), "");
    EXPECT_TRUE(window.IsShown());
}

TEST_F(JigsawTest, TheListShowsABoardAsItWasLeft) {
    const OffscreenWindow screen;
    const std::string name = "SpringFestival_Pic", saved = name + ".png";
    const std::filesystem::path file = Host::GetInstance().GetDataFolder() / saved;
    const auto isListed = [&](const std::string& picture) {
        const auto images = Get("PuzzleListWindow").GetAll<Image>();
        return std::ranges::any_of(images, [&](const Image* image) { return image->picture == picture; });
    };
    Store::Get().SetString("PuzzleSpringFestival_HasGet", "6,9,");
    Store::Get().SetString("PuzzleSpringFestival_HasPlace", "6,");
    WriteFile(file, "cut off");
    Begin();
    Open("PuzzleListWindow");
    EXPECT_TRUE(isListed(name) && !isListed(saved));

    Object& window = Open("PinTuWindow");
    Run(1);
    DrawFrame(world.GetRoot(), 720, 1280);
    TapClose(window);
    EXPECT_TRUE(isListed(saved) && !isListed(name));
    const Pixels board = DecodePicture(ReadFile(file).value()).value();
    ASSERT_EQ(board.rgba.size(), 4u * 520 * 520);
    EXPECT_TRUE(!IsGrey(board, 195, 195) && IsGrey(board, 325, 195)); // the piece, and what lies beside it

    IconContainer::GetInstance().SetSprite(saved, {1, 1, {0, 0, 0, 0}});
    Begin(); // the next start
    EXPECT_EQ(Pictures::GetInstance().Find(saved)->size, (Vec2{520, 520}));
}

TEST_F(JigsawTest, SixteenPiecesMakeThePicture) {
    Puzzle& picture = *manager.GetCurrentPicture();
    while (picture.GivePiece()) {}
    Object& window = Open("PinTuWindow");
    Run(1);
    const PuzzleBoard& board = *window.GetAll<PuzzleBoard>()[0];
    Input& finger = world.GetInput();
    for (int laid = 0; laid < Puzzle::PieceCount; ++laid) {
        const PuzzlePiece& first = *window.GetAll<ScrollView>()[0]->GetContent()->GetAll<PuzzlePiece>()[0];
        const Vec2 from = first.GetObject().ToCanvas();
        const Vec2 place = board.GetObject().ToCanvas(PuzzleBoard::GetPlace(first.GetPiece()));
        finger.Press(from);
        world.Tick();
        finger.Move(from + Vec2{0, 10}); // out of the strip
        finger.Move(place);
        world.Tick();
        finger.Release(place);
        Run(0.5f);
    }
    EXPECT_TRUE(picture.IsAllPlaced());
    EXPECT_EQ(board.GetObject().GetAll<Image>()[0]->grey, 0);
}

// Only what is pulled up leaves the strip, and lies on the picture for all to see.
TEST_F(JigsawTest, APieceIsPulledUpAndTheStripSideways) {
    const OffscreenWindow screen;
    for (const auto& [way, isPicked] : {std::pair(Vec2{15, 6}, true), {Vec2{21, 6}, false}}) {
        Store::Get().SetString("PuzzleSpringFestival_HasGet", "6,0,1,2,3,4,5,");
        Store::Get().SetString("PuzzleSpringFestival_HasPlace", "");
        Begin();
        Object& window = Open("PinTuWindow");
        Run(1);
        DragListener& listener = *window.GetAll<DragListener>()[0];
        Object& piece = listener.GetObject();
        const auto images = window.GetAll<Image>();
        const Image* const board =
            *std::ranges::find(images, Vec2{520, 520}, [](const Image* image) { return image->GetObject().GetSize(); });
        const Vec2 edge{40, 0}; // where the finger holds it
        const Vec2 from = piece.ToCanvas() + edge, place = board->GetObject().ToCanvas({-30, 65}) + edge;
        listener.beginDrag(&piece, {PointerKind::BeginDrag, from, {}});
        listener.onDrag(&piece, {PointerKind::Drag, from + way, way});
        listener.onDrag(&piece, {PointerKind::Drag, place, place - from - way});
        DrawFrame(world.GetRoot(), 720, 1280);
        EXPECT_NE(IsGrey(TakePicture(*board->GetObject().GetParent()), 230, 195), isPicked) << way.x;
        listener.endDrag(&piece, {PointerKind::EndDrag, place, {}});
        Run(1);
        EXPECT_EQ(manager.GetCurrentPicture()->GetPlacedPieces().size(), std::size_t(isPicked)) << way.x;
        PanelHelper::Close("PinTuWindow");
        Run(1);
    }
}
