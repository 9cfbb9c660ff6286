#include "engine/scene/Attention.h"

#include "engine/scene/World.h"

#include <algorithm>

static const std::int64_t glance = World::ToTicks(0.3f), look = World::ToTicks(0.7f), stare = World::ToTicks(2);

bool Attention::IsMeant(Object& hit, Vec2 finger) {
    const std::int64_t now = hit.GetWorld().GetFrame(), age = now - hit.GetNewSince();
    if (mFirst.hit != &hit || now - mLast.frame >= look) mFirst = {&hit, finger, now};
    const bool insists = std::min(age, now - mFirst.frame) >= stare, goesOn = !insists && GoesOn(mLast, finger, now);
    mLast = {goesOn ? nullptr : &hit, finger, now};
    if (!hit.CostsSomething()) return age >= glance && !GoesOn(mHeard, finger, now);
    return std::min(age, now - hit.GetShownSince()) >= look && !goesOn;
}

bool Attention::GoesOn(const Tap& tap, Vec2 finger, std::int64_t now) {
    static constexpr float fingertip = 60;
    if ((finger - tap.finger).Length() >= fingertip || now - tap.frame >= look) return false;
    return !tap.hit || tap.hit->GetWorld().GetRoot().HitTest(tap.finger) != tap.hit ||
           tap.hit->GetNewSince() >= tap.frame;
}
