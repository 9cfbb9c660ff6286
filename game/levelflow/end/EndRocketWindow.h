// Ends a won level: every move that is left flies to a cube and makes it a rocket, and then all boosters go off. A tap
// credits the score of what is still to come, and goes on.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Tween.h"
#include "game/app/windows/BaseWindow.h"
#include "game/board/records/CellPos.h"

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
};
