// The end of a won level: every move that is left flies to a cube and makes it a rocket, and then all boosters go off. A
// tap credits the score of what is still to come, and goes on.
#pragma once

#include "engine/Part.h"
#include "engine/Routine.h"
#include "engine/Tween.h"
#include "game/app/BaseWindow.h"
#include "game/board/CellPos.h"

#include <vector>

class EndRocketWindow : public BaseWindow {
    PART(Object, mBanner);
    PART(Object, mButtonSkip);
    PART(Object, mTextSkip);
    PART(Object, mMissiles);
    VALUE(const Template*, mMissile);

    void OnCreated() override;
    void OnShown() override { Run(); }
    void OnHidden() override;

    Routine Run();
    void ShowSkipButton();
    void LaunchMissile(CellPos cell);
    void OnMissileArrived(CellPos cell);
    int CountScoreToCome() const;
    void OnSkip();
    void Finish();

    Tween mPulse;
    std::vector<CellPos> mTargets;
    std::vector<int> mBoosters; // what goes off, by index
};
