// What the notch and the home bar of a phone leave free. The whole screen counts as safe, until somebody names them: a
// script does, to see how that looks.
#pragma once

class SafeAreaManager {
public:
    // In canvas units. Windows keep less away than is covered, since that lies in the middle and has round corners.
    static float GetTopInset() { return mNotch * 0.64f; }
    static float GetBottomInset() { return mHomeBar * 0.49f; }

    static void SetCovered(float notch, float homeBar) {
        mNotch = notch;
        mHomeBar = homeBar;
    }

private:
    static inline float mNotch = 0, mHomeBar = 0;
};
