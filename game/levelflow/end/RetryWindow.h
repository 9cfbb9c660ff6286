// What the windows have in common that offer the same level again, within the scene of the board.
#pragma once

#include "game/levelflow/start/LevelStartWindow.h"

class RetryWindow : public LevelStartWindow {
protected:
    using LevelStartWindow::LevelStartWindow;

    void OnStarted() override;
    void OnShown() override;
    void Refresh() override;
    void StartLevel() override;

    static bool CanOfferVideo();

private:
    void LeaveToMap();
};
