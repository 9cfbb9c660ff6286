// The finished snowman at his place on the map, where he stays until the next winter. ZazeMap puts him there.
#pragma once

#include "game/app/Hook.h"
#include "game/events/collect/snowman/SnowmanFigure.h"

inline Hook<void()> scrollToSnowman; // on the map

class SnowManWidget : public Component {
public:
    static SnowManWidget* GetInstance() { return sInstance; }

    void Refresh(); // he is there once he has all his pieces
    void Await();   // he jumps, and isn't here yet
    void Land();    // he has just jumped here

private:
    PART(SnowmanFigure, mSnowMan);

    void OnCreated() override { sInstance = this; }
    void OnShown() override { Refresh(); }

    static inline Ref<SnowManWidget> sInstance;
};
