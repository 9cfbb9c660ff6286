// Comes first in the map's scene: brings everything up to date, lets what the last level has earned fly to its
// counters, walks the player on, and then opens what is due.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/Hook.h"
#include "game/map/chain/PopupChain.h"
#include "game/map/entry/WayOn.h"
#include "game/map/level/ZazeMap.h"

// Called when home is there, before anything opens by itself.
inline Hook<void()> onMapShown;

class ZazeMapLoaded : public Component {
    PART(ZazeMap, mMap);

    void OnStarted() override;
    void OnUpdate() override { mWayOn.GoWhenOver(); } // what flies or opens may go without calling back

    static void LearnAboutPlayer();
    bool ReopenSeries();

    // In this order
    Routine EntryRoutine();
    void FlyStars();
    void EndStars();
    Routine FlyNext();
    void StartThief();
    void RunThief();
    void WalkOn();
    void EndThief();
    void OpenForThief(const std::string& window, const Callback<>& next);
    Routine SettleRoutine();
    void BeginChain();
    void EndChain();

    template <class Result>
    Callback<> Then(Result (ZazeMapLoaded::*next)()) {
        return mWayOn.Give(this, {this, next});
    }

    WayOn mWayOn;
    std::size_t mFlight = 0; // the next one
};
