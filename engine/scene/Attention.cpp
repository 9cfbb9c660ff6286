#include "engine/scene/Attention.h"

#include "engine/scene/World.h"

#include <algorithm>

// How long it takes a player to notice something new, to understand it, and at most to overlook it.
static const std::int64_t glance = World::ToTicks(0.3f), look = World::ToTicks(0.7f), stare = World::ToTicks(2);

void Attention::Watch(Object& root) { Look(root, root.GetWorld().GetFrame() - 1); }

// Whether the last object hit couldn't be seen and only caught taps. Then what lies there now has been in sight all the
// time, unless that object has gone together with its window.
static bool HasOnlyHeldTapsBack(const Object& last) {
    return !last.IsActive() && last.GetComponents().empty() && last.GetChildren().empty() &&
           last.GetParent()->IsShown();
}

void Attention::Look(Object& root, std::int64_t lastLook) {
    mLooked = root.GetWorld().GetFrame();
    Object* const hit = root.HitTest(mSpot.position);
    if (hit == mSpot.hit) return;
    const bool wasEmpty = !mSpot.hit;
    const Ref<const Object> last = mSpot.living;
    mSpot.hit = mSpot.living = hit;
    const bool wasInSight = last && HasOnlyHeldTapsBack(*last);
    if (wasInSight && hit && !hit->CostsSomething()) return; // so it isn't new, but a price still waits
    mSpot.since = lastLook;
    // On a board that shakes, cells and the gaps between them change places under the finger.
    if (wasEmpty || wasInSight || (last && last->IsShown())) return;
    if (!hit || hit->GetShownSince() < mSpot.since) mUncovered = mSpot.since;
}

void Attention::ForgetSpot() {
    mSpot = {};
    mUncovered = mLooked;
}

void Attention::GoDown(Object* hit, Vec2 finger, std::int64_t now) {
    if (!IsOnSpot(finger)) mSpot = {.arrived = now};
    mSpot.position = finger;
    mSpot.pressed = now;
    mSpot.hit = mSpot.living = hit;
}

bool Attention::IsOnSpot(Vec2 finger) const {
    static constexpr float fingertip = 60;
    return (finger - mSpot.position).Length() < fingertip;
}

bool Attention::IsMeant(const Object& hit, Vec2 finger) {
    const std::int64_t now = hit.GetWorld().GetFrame();
    Look(hit.GetWorld().GetRoot(), now); // after a hitch, what the last tap has closed may have gone in this very frame
    const bool costs = hit.CostsSomething(), isOnSpot = IsOnSpot(finger);
    const std::int64_t news = costs ? std::max(hit.GetNewSince(), hit.GetShownSince()) : hit.GetNewSince();
    if (now - news < (!costs && IsExpected(news, isOnSpot) ? glance : look)) return false;
    if (costs && now - mUncovered < glance) return false;
    return !isOnSpot || HasNoticed(hit, news);
}

// Whether the player expects what is new. Either it has come soon after a tap elsewhere, perhaps once another window
// had closed, or that tap has already hit something else that was as new.
bool Attention::IsExpected(std::int64_t news, bool isOnSpot) const {
    if (news < mTap.begin) return mTap.hit && mTap.hit->GetNewSince() >= news;
    return news <= mTap.end + glance && !isOnSpot;
}

// Whether somebody who taps on at the same place has seen what lies there by now.
bool Attention::HasNoticed(const Object& hit, std::int64_t news) const {
    const std::int64_t now = hit.GetWorld().GetFrame(), pause = now - mSpot.pressed;
    const bool costs = hit.CostsSomething();
    const std::int64_t came = !costs && &hit == mTap.hit ? 0 : mSpot.since;
    const std::int64_t changed = std::max({news, hit.GetShownSince(), came});
    if (changed < std::max(mTap.begin, mSpot.arrived - glance)) return true; // it is what the finger has come for
    if (pause >= look) return !costs || now - changed >= glance;
    return now - changed >= (costs || pause < glance ? stare : look);
}
