// A quick finger hits nothing that its owner can't have seen: what he can have noticed by now, and means when he taps it.
//
// What is news (`Object::Renew`) takes no press: for 0.3 s when it answers a tap elsewhere and is free, otherwise for
// 0.7 s. While taps go on at one place, the same holds for whatever has come to lie there since the first of them, however
// it did; and what costs something (`Object::costs`) then waits until the finger has paused for as long. Whoever still taps
// after 2 s means it. What costs something also takes nothing in the first 0.3 s after a window that lay over it has gone.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"

#include <cstdint>

class Object;

class Attention {
public:
    void Watch(Object& root); // once a frame while no finger is down: a pressed button may shrink away from it

    bool IsMeant(const Object& hit, Vec2 finger);

    // In this order, for each press. The last two only when somebody took it.
    void GoDown(Object* hit, Vec2 finger, std::int64_t now);
    void BeginTap(Object* hit, std::int64_t now) { mTap = {hit, now, now}; }
    void EndTap(std::int64_t now) { mTap.end = now; }

    // What lies there now has come without a tap: a list stands still, or the player is back. Only a price still waits.
    void ForgetSpot();

private:
    void Look(Object& root, std::int64_t lastLook); // what has changed on the spot did so after that frame
    bool IsOnSpot(Vec2 finger) const;
    bool IsExpected(std::int64_t news, bool isOnSpot) const;
    bool HasNoticed(const Object& hit, std::int64_t news) const;

    // All times are frames.
    struct Tap { // the last one that was meant
        Ref<Object> hit;
        std::int64_t begin = -1000, end = begin;
    };
    struct Spot { // where the finger went down last, meant or not
        Vec2 position{-1e6f, 0};
        std::int64_t arrived = -1000, pressed = arrived; // with the first tap there, and with the last one
        const Object* hit = nullptr;                     // what lies there now; it may have gone
        Ref<const Object> living{};                      // the same, until then
        std::int64_t since = -1000;
    };

    Tap mTap;
    Spot mSpot;
    std::int64_t mUncovered = -1000; // when a window went from the spot, and brought to light what lies below it
    std::int64_t mLooked = -1000;    // the last time that the spot was looked at
};
