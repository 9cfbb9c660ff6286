// A quick finger hits nothing that its owner can't have seen. What has just come up takes no press for 0.3 s, or for 0.7 s if
// it costs something (`Object::costs`). Where the last tap was, the finger may simply go on: whatever has come to lie there
// since takes no press until 0.7 s after that tap. If it costs something, each further tap there begins them anew; but
// whoever taps it for 2 s means it.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"

#include <cstdint>

class Object;

class Attention {
public:
    bool IsMeant(Object& hit, Vec2 finger);                                    // for each press
    void NoteHeard(Object* hit) { mHeard = {hit, mLast.finger, mLast.frame}; } // somebody took it
    void Forget() { mHeard = {}; }

private:
    struct Tap {
        Ref<Object> hit;       // unless the finger only went on
        Vec2 finger{-1e6f, 0}; // far from everything
        std::int64_t frame = 0;
    };
    static bool GoesOn(const Tap& tap, Vec2 finger, std::int64_t now); // where something else lies by now

    Tap mLast, mHeard, mFirst; // the first of those that go on at the same thing
};
