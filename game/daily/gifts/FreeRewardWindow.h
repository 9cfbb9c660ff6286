// Offers three gifts a day, each for a video. FreeRewardManager says which is next, and gives them.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/windows/Dialog.h"
#include "game/daily/gifts/FreeRewardElement.h"

class FreeRewardWindow : public Dialog {
public:
    static void OnAdRewarded(); // also when the window is gone

private:
    PARTS(FreeRewardElement, mElementList);

    void OnCreated() override;
    void OnShown() override;
    Routine KeepUpdating();

    static inline Ref<FreeRewardWindow> sInstance;
};
