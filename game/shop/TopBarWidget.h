// Shows lives and coins at the top of the home screen and of the shop. The coins count up with those that fly in, so
// they lag behind what the player has; every bar shows the same.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Tween.h"
#include "game/app/Hook.h"
#include "game/app/widgets/Label.h"

inline Hook<void()> onCounterTapped; // before it opens what is for sale

class TopBarWidget : public Component {
public:
    void StepGoldCounter();  // a coin has arrived
    void StepLivesCounter(); // a life has arrived
    Vec2 GetCoinScreenPosition() const { return mCoin->ToCanvas(); }
    Vec2 GetHeartPosition() const { return mButtonLive->ToCanvas(); }

    Callback<> onGold; // where the coins lead, if not to the shop

private:
    PART(Object, mButtonLive);
    PART(Text, mTextLive);
    PART(Label, mTextCountDown);
    PART(Object, mTimeIsInfinite);
    PART(Object, mAdd_Live);
    PART(Object, mButtonGold);
    PART(Text, mTextGold);
    PART(Object, mCoin);
    VALUE(bool, mIsExact, false); // counts only unlimited lives down, but to the second

    void OnStarted() override;
    void OnShown() override;
    Routine KeepFresh();
    void Refresh();
    void ShowGold();
    void RefreshLives();
    void ShowUnlimited(std::int64_t seconds);

    static inline int ShownGold = 0;

    int mShownLives = 0;
    Tween mShake, mShakeLives;
};
