// Lets what the player has collected in a level fly into a button of the home screen. All such flights are this one
// class; CollectWindows.xml says what flies, and into which button. A flight begins by the name of its window:
//
//     CollectWindow::Fly("KeyActivityCollectWindow", {}, {this, &ZazeMapLoaded::GoOn});
#pragma once

#include "engine/scene/Part.h"
#include "game/app/windows/BaseWindow.h"

#include <functional>

class CollectWindow : public BaseWindow {
public:
    struct Flight {
        std::string text = {};                 // such as "+3"
        std::string picture = {};              // in place of mPicture
        std::string button = {};               // in place of mButton
        std::optional<Vec2> from = {};         // a point of the canvas; otherwise it sets out beside the button
        std::function<void()> arrived = [] {}; // called before the button shows it
    };

    // `done` is called when nothing flies any more, or at once when there is nowhere to fly to. When flights overlap,
    // only that of the last one is called.
    void Fly(const Flight& flight, Callback<> done);
    static void Fly(const std::string& window, const Flight& flight, const Callback<>& done); // opens it

private:
    PART(Object, mBlock);
    VALUE(const Template*, mMarker);
    VALUE(std::string, mPicture, "");
    VALUE(std::string, mButton, "");
    VALUE(bool, mSwings, false); // sets out at once and swings round, with no stop on its way

    void FlyMarker(Object& marker, const std::vector<Vec2>& way, const Callback<>& landed);
    void SwingMarker(Object& marker, Vec2 from, Vec2 to, const Callback<>& landed);
    void OnLanded(Object& marker, const Flight& flight);
    void Show(const Flight& flight) const;

    Callback<> mDone;
    int mInFlight = 0;
};
