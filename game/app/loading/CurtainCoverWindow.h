// Covers the screen while one level follows another in the same scene.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/loading/CoverWindow.h"

class CurtainCoverWindow : public CoverWindow {
public:
    // Called while nothing can be seen, at every use until another is set.
    void SetOnCovered(Callback<> covered) { mOnCovered = std::move(covered); }

private:
    void OnStarted() override;
    void OnShown() override {
        CoverWindow::OnShown();
        Cover();
    }
    Routine Cover();

    Callback<> mOnCovered;
};
