// Shows the thief on the map. He runs from level to level, and waits at the last one.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/scene/Part.h"

#include <vector>

class ThiefWidget : public Component {
public:
    void RunAlong(const std::vector<Vec2>& points, Callback<> arrived);

private:
    PART(Object, mGroup); // mirrored to look ahead
    PART(Animator, mThiefObj);

    void OnUpdate() override;
    void FaceNextPoint();

    std::vector<Vec2> mPoints;
    std::size_t mNext = 0;
    bool mIsRunning = false;
    Callback<> mArrived;
};
