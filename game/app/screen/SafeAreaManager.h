// Tells how much of the screen a phone's notch and home bar cover. Nothing counts as covered until a script says so, to
// see how that looks.
#pragma once

class SafeAreaManager {
public:
    // How far windows keep away from them, in canvas units. This is less than they cover, as only the middle is
    // covered.
    static float GetTopInset() { return mNotch * 0.64f; }
    static float GetBottomInset() { return mHomeBar * 0.49f; }

    static void SetCovered(float notch, float homeBar) {
        mNotch = notch;
        mHomeBar = homeBar;
    }

private:
    static inline float mNotch = 0, mHomeBar = 0;
};
