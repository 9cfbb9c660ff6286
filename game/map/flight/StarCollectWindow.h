// Lets the stars that the last level has earned fly from its point on the map into the star prize's button.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/windows/BaseWindow.h"

class StarCollectWindow : public BaseWindow {
public:
    void Setup(int stars, Callback<> done); // 1 to 3

private:
    PARTS(Object, mStarList);

    Routine BeginRoutine();
    void LaunchStar(int star, Vec2 from, Vec2 to);
    void OnStarArrived();
    Routine CloseRoutine();

    int mCount = 0, mArrived = 0;
    Callback<> mDone;
};
