// Lifts what flies above the board over the level's display, where its counters are, and keeps it in step with the
// board.
#include "engine/scene/Template.h"
#include "game/board/GamePlay.h"

class FlightLayer : public Component {
    void OnStarted() override {
        GetObject().ignoresTaps = true;
        if (const GamePlay* const game = GamePlay::GetInstance()) game->mOverlays->SetParent(GetObject(), false);
        Follow();
    }
    void OnLateUpdate() override { Follow(); }

    void Follow() {
        const GamePlay* const game = GamePlay::GetInstance();
        if (!game) return;
        const Transform board = game->GetObject().GetCanvasTransform();
        GetObject().SetCanvasPosition(board.origin);
        GetObject().scale = {board.xAxis.x, board.yAxis.y};
    }
};
COMPONENT(FlightLayer);
