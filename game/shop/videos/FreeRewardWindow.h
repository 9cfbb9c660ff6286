// Offers three gifts a day, each for a video. FreeRewardManager says which is next, and gives them.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/windows/Dialog.h"
#include "game/shop/videos/FreeRewardElement.h"

class FreeRewardWindow : public Dialog {
public:
    static FreeRewardWindow* GetInstance() { return sInstance; }

    void OnAdRewarded();

private:
    PARTS(FreeRewardElement, mElementList);

    void OnCreated() override;
    void OnShown() override;
    Routine KeepUpdating();

    static inline Ref<FreeRewardWindow> sInstance;
};
