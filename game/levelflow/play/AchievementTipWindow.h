// Shows what the board makes for a weekday's task or an event, above everything else of the level.
#pragma once

#include "game/app/windows/BaseWindow.h"
#include "game/levelflow/play/AchievementTipInfo.h"

class AchievementTipWindow : public BaseWindow {
public:
    static void ShowTip(const AchievementTipInfo& info); // nothing for a kind that has no place on the board

private:
    void OnCreated() override { sInstance = this; }

    static inline Ref<AchievementTipWindow> sInstance;
};
