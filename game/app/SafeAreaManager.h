// How far a window keeps its panels from the top and bottom of the screen. The whole screen counts as safe.
#pragma once

class SafeAreaManager {
public:
    static constexpr float GetTopInset() { return 0; }
    static constexpr float GetBottomInset() { return 0; }
};
