// Drops in over the board when a level starts, shows its goals, and leaves by itself or when the player taps.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Tween.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/Shade.h"
#include "game/levelflow/start/GoalList.h"

struct LevelInfo;

class MissionTargetWindow : public BaseWindow {
public:
    // Plays a level in place of the one on the board. The background fades in, for the board was just seen.
    static void RestartLevel(LevelInfo& level);

private:
    PART(Object, mUI);
    PART(Shade, mBG);
    PART(Object, mButtonSpeedUp);
    PART(GoalList, mGoals);

    void OnCreated() override;
    void OnShown() override { Drop(); }
    void OnHidden() override;

    Routine Drop();
    void OnSpeedUpClick();
    void Leave(Ease ease);
    void Finish();

    static inline bool mFadeIn = false;

    Tween mSequence;
};
