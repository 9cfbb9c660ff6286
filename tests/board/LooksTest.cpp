// What can be seen of the board, and that the game is the same whether anybody looks or not.
#include "engine/base/Choose.h"
#include "engine/picture/Sprite.h"
#include "engine/scene/Template.h"
#include "game/autoplay/AutoPlayer.h"
#include "game/autoplay/TapJudge.h"
#include "game/board/elements/ElementTemplates.h"
#include "game/board/records/BoardSpace.h"
#include "tests/board/BoardScene.h"
#include "tools/levels/RandomLevel.h"

#include <fmt/format.h>
#include <gtest/gtest.h>

TEST(Board, LooksChangeNothing) {
    Template::LoadAll("game");
    for (int seed = 1; seed <= 25; ++seed) {
        PlayedGame games[2];
        for (const bool hasLooks : {false, true}) {
            AutoPlayer player;
            GamePlay::hasLooks = hasLooks;
            games[hasLooks] = player.Play(MakeRandomLevel(std::uint64_t(seed)), 3);
            EXPECT_EQ(player.GetBoard().GetObject().GetAll<Sprite>().empty(), !hasLooks);
        }
        EXPECT_EQ(games[0].hash, games[1].hash) << "in level " << seed;
        EXPECT_EQ(games[0].ticks, games[1].ticks) << "in level " << seed;
    }
}

TEST(Board, NothingMovesThatABlastCantHarm) {
    Template::LoadAll("game");
    for (const char* const piece : {"horse", "box blue", "penguin close", "cube red net 1"}) {
        SCOPED_TRACE(piece);
        BoardScene scene(std::string("goal cube red 9\nH = ") + piece + "\nboard\nH r r\n", 1, true);
        scene.Tap(1, 0);
        scene.Tick(3);
        const auto look = [](const Object& object) { EXPECT_EQ(object.rotation, 0); };
        const CellData& cell = *scene.game.GetCell(0, 0);
        scene.game.GetItemView(cell.mItemIndex)->GetObject().ForEach(look);
        scene.game.GetCellView(cell)->GetObject().ForEach(look);
    }
}

static std::string FindWrongLook(const GamePlay& game, const ItemData& item) {
    using enum EItemType;
    if (item.mItemType == bear || item.mItemType == big_rocket) return ""; // they move
    Object& piece = game.GetItemView(item.mIndex)->GetObject();
    const Sprite& look = *piece.GetAll<Sprite>().front();
    const Object& picture = look.GetObject();
    const bool isAtPlace = (piece.position - GetCorner(item.mX, item.mY)).Length() < 0.01f;
    const bool isStraight = std::abs(picture.rotation) < 0.1f && (picture.scale - Vec2{1, 1}).Length() < 0.01f;
    if (isAtPlace && isStraight && look.sortingOrder == 0 && look.picture == GetPicture(item)) return "";
    return fmt::format("{} at {}, {} looks like {}", GetPicture(item), item.mX, item.mY, look.picture);
}

TEST(Board, PiecesAtRestLookLikeTheirRecords) {
    Template::LoadAll("game");
    for (std::uint64_t seed = 1; seed <= 20; ++seed) {
        BoardScene scene("goal cube red 9\nboard\nr r", seed, true);
        scene.game.LoadLevel(MakeRandomLevel(seed));
        scene.game.PlayBoardEntry();
        Random taste(seed);
        for (int ticks = 0, rest = 0; ticks < 3000 && !scene.status.mResultShown; ++ticks) {
            scene.Tick();
            rest = scene.game.CanTap() && scene.game.IsBoardIdle() ? rest + 1 : 0;
            if (rest < 60) continue;
            scene.game.ForEachItem([&](const ItemData& item) { EXPECT_EQ(FindWrongLook(scene.game, item), ""); });
            scene.game.UpdateGroups(false);
            if (const std::vector<CellPos> taps = FindTaps(scene.game); !taps.empty())
                scene.game.TapCell(ChooseFrom(taps, taste));
            rest = 0;
        }
    }
}

TEST(Board, ACompassTurnsWithEveryMove) {
    Template::LoadAll("game");
    BoardScene scene("goal cube red 9\nC = compass left\nboard\nr r C", 1, true);
    const ItemElement& compass = *scene.game.GetItemView(scene.game.GetItemAt(2, 0)->mIndex);
    const Object& pointer = compass.GetObject().GetAll<Sprite>().back()->GetObject();
    for (int move = 1; move <= 12; ++move) {
        ++scene.status.mMovesUsed;
        scene.Tick(30);
        EXPECT_EQ(std::remainder(pointer.rotation + 90 * float(move), 360.0f), 0) << "after move " << move;
    }
}
