// The player on the map. He stands on his level, walks on after a win, and wears the crown of his streak.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"

class MapAvatar : public Component {
public:
    void Place(Vec2 point); // of the strip
    void WalkTo(Vec2 point, Callback<> arrived);
    Vec2 GetStripPosition() const { return GetObject().GetAnchoredPosition(); }

private:
    static constexpr float Speed = 300; // units a second

    PART(Object, mImage); // takes the taps
    PARTS(Object, mCrownList);

    void OnStarted() override;
    void ShowAt(int level);
    void RefreshCrowns();

    Tween mWalk;
};
