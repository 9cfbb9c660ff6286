// Lets what the player has collected in a level fly into a button of the home screen. All such flights are this one
// class; CollectWindows.xml says what flies, where to, and which functions are told. Others start a flight by the name
// of its window:
//
//     CollectWindow::Fly("KeyActivityCollectWindow", {}, {this, &ZazeMapLoaded::GoOn});
#pragma once

#include "engine/scene/Part.h"
#include "game/app/windows/BaseWindow.h"
#include "game/board/records/EveryDayTaskType.h"

class CollectWindow : public BaseWindow {
public:
    struct Flight {
        std::string text = {};         // such as "+3"
        int picture = 0;               // which of mPictures
        std::string button = {};       // in place of mButton
        std::optional<Vec2> from = {}; // a point of the canvas; otherwise it sets out beside the button
    };

    // `done` is called when nothing flies any more, or at once when there is nowhere to fly to. When flights overlap,
    // only that of the last one is called.
    void Fly(const Flight& flight, Callback<> done);
    static void Fly(const std::string& window, const Flight& flight, const Callback<>& done); // opens it

    static void FlyTaskItem(EveryDayTaskType task, int count, const Callback<>& done);
    static void FlyBells(int count, const Callback<>& done);

private:
    PART(Object, mBlock);
    VALUE(const Template*, mMarker);
    VALUES(std::string, mPictures);
    VALUE(std::string, mButton, ""); // the function that gives the three points of the way
    VALUES(std::string, mTold);      // functions that are called on each arrival
    VALUES(std::string, mFilled);    // the same, for bars that move to their new length
    VALUE(bool, mSwings, false);     // sets out at once and swings round, with no stop on its way

    void FlyMarker(Object& marker, const std::vector<Vec2>& way);
    void SwingMarker(Object& marker, Vec2 from, Vec2 to);
    void Land(Object& marker);
    void OnArrived();
    void TellArrival();

    Callback<> mDone;
    int mInFlight = 0;
};
