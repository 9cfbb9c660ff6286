#include "game/levelflow/end/ContinueBoosterDrop.h"

#include "game/board/GamePlay.h"
#include "game/levelflow/start/BoosterPlacing.h"

void ContinueBoosterDrop::Drop(int rockets, int bombs, int colorBalls) {
    if (rockets + bombs + colorBalls <= 0) return;
    // It lies below the board, so that it goes together with the level.
    auto& drop = GamePlay::GetInstance()->mContent->AddChild("ContinueBoosterDrop").Add<ContinueBoosterDrop>();
    drop.mBoosters.insert(drop.mBoosters.end(), std::size_t(rockets), EItemType::rocket);
    drop.mBoosters.insert(drop.mBoosters.end(), std::size_t(bombs), EItemType::bomb);
    drop.mBoosters.insert(drop.mBoosters.end(), std::size_t(colorBalls), EItemType::colorBall);
    drop.Run();
}

// While the offer was open, the board may have been shuffled. After this second its cubes rest again, and its own lock
// has ended.
Routine ContinueBoosterDrop::Run() {
    GamePlay::GetInstance()->LockBoardFor(1);
    co_await Seconds(1);
    std::vector<CellPos> used;
    const std::vector<CellPos> cells = ChooseBoosterCells(int(mBoosters.size()), used);
    for (std::size_t i = 0; i < cells.size(); ++i) {
        PlaceBooster(cells[i], mBoosters[i]);
        GamePlay::GetInstance()->LockBoardFor(0.5f);
        co_await Seconds(0.5f);
    }
    GetObject().Destroy();
}
