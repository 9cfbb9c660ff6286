// Shows how boosters are bought: the coins count down, and the boosters come out of the window that sold them while it
// closes. It lies over whatever follows, and takes no taps.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/picture/Image.h"
#include "game/app/windows/BaseWindow.h"
#include "game/shop/CoinCounter.h"

class PropBoughtWindow : public BaseWindow {
public:
    static void Show(const std::string& picture, int price); // which is paid already

private:
    PART(Image, mPicture);
    PART(CoinCounter, mCoins);
    PART(Animator, mMotion);

    void OnCreated() override;
    void OnShown() override;
};
