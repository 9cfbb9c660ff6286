// Holds everything that is shown, and the time that moves it. A tick is exactly 1/60 s, whatever the screen does, so
// the same input gives the same game; a test calls Tick as often as it likes.
#pragma once

#include "engine/scene/Input.h"
#include "engine/scene/Motion.h"
#include "engine/scene/Object.h"
#include "engine/scene/Scenes.h"

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <vector>

inline constexpr float TickSeconds = 1 / 60.f;

class World {
public:
    World();
    ~World();

    Object& GetRoot() { return mRoot; } // as large as the canvas; positions below it count from the middle
    Scenes& GetScenes() { return mScenes; }
    Input& GetInput() { return mInput; }
    void SetCanvasSize(Vec2 size);

    std::int64_t GetTick() const { return mTick; }
    float GetSeconds() const { return float(mTick) / 60; }
    void Tick();

    // Frames count on while time stands still: for rules on how long the player has had something in sight.
    std::int64_t GetFrame() const { return mFrame; }

    // At least one; and 0.3 s are 18 ticks, although the float next to 0.3 is a little more.
    static std::int64_t ToTicks(float seconds);

    // A press and release at a point of the canvas, delivered in the next tick.
    void Tap(Vec2 point);

    // Time stands still as long as the cover lives, since nobody sees what happens below. Taps and keys still arrive.
    void StandStillBelow(Mortal::Life cover) { mCover = std::move(cover); }
    bool IsStandingStill() const { return !mCover.expired(); }

    // Components, routines and tweens wait by these. Calls that fall due together run in the order in which they were
    // made.
    void CallLater(float seconds, Mortal::Life life, std::function<void()> call);
    void Add(std::shared_ptr<Motion> motion) { mMotions.push_back(std::move(motion)); }
    void KillMotions(const Mortal* target);

private:
    friend class Component;
    friend class Object;

    struct Call {
        Mortal::Life life;
        std::function<void()> call;
    };

    void Advance();
    void RunStarts();
    void RunUpdates(std::vector<Component*>& components, void (Component::*step)(), bool Component::*wants);
    void RunCalls();
    void StepMotions();
    void Bury();

    std::int64_t mTick = 1, mFrame = 1;
    Object mRoot{*this, nullptr, "root"};
    Scenes mScenes{mRoot};
    Input mInput;
    Mortal::Life mCover;
    std::vector<Component*> mStarting;                            // shown, but not yet started
    std::vector<Component*> mUpdating, mAnimating, mLateUpdating; // in the order in which they were made
    std::vector<std::unique_ptr<Object>> mGraveyard;
    std::map<std::int64_t, std::vector<Call>> mCalls; // by the tick in which they are due
    std::vector<std::shared_ptr<Motion>> mMotions;
};
