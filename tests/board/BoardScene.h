// A board alone in its world, without looks and without the rest of the game, from a level drawn as text.
#pragma once

#include "engine/scene/World.h"
#include "game/autoplay/BoardText.h"
#include "game/board/GamePlay.h"
#include "game/board/level/LevelText.h"

#include <gtest/gtest.h>

class BoardScene {
public:
    explicit BoardScene(const std::string& drawing, std::uint64_t seed = 1, bool hasLooks = false) {
        GamePlay::hasLooks = hasLooks;
        game.SetSeed(seed);
        game.LoadLevel(DrawLevel("at 0 0\nmoves 20\nscores 1 2 3\n" + drawing));
    }
    ~BoardScene() {
        GamePlay::hasLooks = true;
        outside::isSilent = false;
    }

    void Tick(int ticks = 1) {
        while (ticks-- > 0) world.Tick();
    }
    void Settle() { // until all is at rest, and the moves' own steps are done
        for (int ticks = 0, rest = 0; ticks < 3600; ++ticks) {
            Tick();
            rest = IsAtRest() ? rest + 1 : 0;
            if (rest == 2) return; // the end check has seen it at rest, too
        }
        ADD_FAILURE() << "the board doesn't come to rest";
    }
    void Tap(int x, int y) {
        game.TapCell({x, y});
        Tick();
    }
    void Play(int x, int y) {
        Tap(x, y);
        Settle();
    }

    std::string Show() const { return DrawBoard(game); }

    GameStatus& status = GamePlay::mGameStatus;

private:
    bool IsAtRest() const {
        return game.IsBoardIdle() && status.mBusyCount == 0 && status.mMovingCount == 0 && !status.mBoardLocked &&
               status.mMovesAtLastUpdate == status.mMovesUsed;
    }
    static Object& MakeScene(World& world) {
        GamePlay::hasLooks = false;
        outside::isSilent = true;
        return world.GetRoot().AddChild("board");
    }

public:
    World world;
    GamePlay& game = MakeScene(world).Add<GamePlay>();
};
