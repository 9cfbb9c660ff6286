// Icons for one counter set off together, the lowest first, each on a deeper bow or a little later than the one before.
#include "game/board/play/overlays/ItemCollectWindow.h"

#include "game/board/GamePlay.h"

#include <algorithm>

static constexpr int counters = 4;

void ItemCollectWindow::AddRequest(const ItemCollectInfo& info) {
    // As unsigned, a negative slot is huge, so this drops slots below 0 as well as those above 3.
    // A dropped request never reaches OnCollectArrived.
    if (unsigned(info.mTargetSlot) < counters) mRequests.push_back(info);
}

void ItemCollectWindow::Clear() {
    BoardOverlay::Clear();
    mRequests.clear();
}

void ItemCollectWindow::OnLateUpdate() {
    if (mRequests.empty()) return;
    // The member is emptied first, so a request added during the launches waits for the next late
    // update and can't disturb this loop.
    std::vector<ItemCollectInfo> requests = std::exchange(mRequests, {});
    // Groups the requests by counter and puts the lowest first in each group, which the loop below
    // relies on. Equal ones keep the order of their requests.
    std::ranges::stable_sort(
        requests, {}, [](const ItemCollectInfo& info) { return std::pair(info.mTargetSlot, info.mWorldPosition.y); });
    int place = 0;
    float lowest = 0;
    for (std::size_t i = 0; i < requests.size(); ++i) {
        // Slots 0, 0 and 2 give the places 0, 1 and 0.
        const bool isFirst = i == 0 || requests[i].mTargetSlot != requests[i - 1].mTargetSlot;
        place = isFirst ? 0 : place + 1;
        // Thanks to the sorting, the first of a group is its lowest, and the whole group bends
        // below that height.
        if (isFirst) lowest = ToFlightSpace(requests[i].mWorldPosition).y;
        Launch(requests[i], place, lowest);
    }
}

void ItemCollectWindow::Launch(const ItemCollectInfo& info, int place, float lowest) {
    const CollectIcon& icon = GetCollectIcon(info.mIconKind);
    const Vec2 from = ToFlightSpace(info.mWorldPosition);
    Object& flying = AddFlying(icon.picture, info.mPartPosition ? ToFlightSpace(*info.mPartPosition) : from, icon.size);
    ++mFlying;
    if (info.mIconKind == CollectIconKind::bird) PlaySound("qv_sound_bird_collect");
    Tween flight = icon.way == CollectWay::bow ? FlyInBow(flying, from, icon, info.mTargetSlot, lowest, place)
                                               : FlyInHop(flying, from, icon, info.mTargetSlot, place);
    // The request is copied into the callback, since the list it comes from ends with
    // OnLateUpdate.
    flight.Then({this, [this, &flying, info] { OnArrived(flying, info); }});
}

Tween ItemCollectWindow::FlyInBow(Object& flying, Vec2 from, const CollectIcon& icon, int slot, float lowest,
                                  int place) {
    // The fixed point sets the time and the seen one the path, so the display has no influence on
    // when an icon arrives.
    const Vec2 to = GetCounterPoint(slot), seen = GetSeenCounterPoint(slot);
    // The deeper bow makes later icons arrive later. From (0, 0) to slot 3 at (135, 540), with a
    // spread of 75 and a speed of 1500, place 0 bends through (33.75, -400) and takes about 0.90
    // seconds; place 2 bends through (33.75, -550) and takes about 1.10.
    const Vec2 control{Lerp(from.x, to.x, 0.25f), lowest - 400 - icon.spread * float(place)};
    const float seconds = GetBowLength(from, control, to) / icon.speed;
    // The icon reaches its largest size at half time and shrinks to the counter's size by the end.
    if (GamePlay::hasLooks)
        Sequence(&flying)
            .Append(ScaleTo(&flying, icon.GetCounterScale() * icon.pop, seconds / 2, Ease::OutQuad))
            .Append(ScaleTo(&flying, icon.GetCounterScale(), seconds / 2, Ease::InQuad));
    return FlyTo(flying, {Lerp(from.x, seen.x, 0.25f), control.y}, seen, seconds, Ease::OutQuad);
}

// The icon hops towards the side of the counter, rests, and then flies straight on. Rings also tumble.
Tween ItemCollectWindow::FlyInHop(Object& flying, Vec2 from, const CollectIcon& icon, int slot, int place) {
    const bool tumbles = icon.way == CollectWay::tumble;
    const Vec2 to = GetCounterPoint(slot);
    // A counter straight above counts as left.
    const float side = to.x > from.x ? 1 : -1, reach = tumbles ? 100 : 50;
    Random& random = Game().GetRandom();
    // Both draws happen with or without looks, and they change the time of the flight.
    const float aside = random.Range(tumbles ? 50.0f : 40.0f, reach);
    const Vec2 hop = from + Vec2{side * aside, random.Range(0.0f, 20.0f)};
    // The top lies 100 units above the middle of the hop, or 200 for a ring.
    const Vec2 top = (from + hop) * 0.5f + Vec2{0, 2 * reach};

    // Place 3 is late by 0.3 seconds. A ring spends them before its hop; other icons hop at once
    // and rest for 0.7 seconds instead of 0.4.
    const float seconds = GetBowLength(from, top, hop) / icon.speed, late = 0.1f * float(place), rest = 0.4f;
    const float last = (to - hop).Length() / (tumbles ? 1500.f : 1000.f);
    // Icons that don't tumble join an empty tween, so one chain serves both ways.
    const auto tumble = [&](float degrees, float time) {
        return tumbles ? ShakeRotation(&flying, degrees, time) : Tween();
    };
    Sequence flight(&flying);
    // A ring needs no wait of its own after the hop, because its tumble outlasts the hop by the
    // rest.
    flight.Wait(tumbles ? late : 0)
        .Append(PathTo(&flying, {top, hop}, seconds, Ease::Linear))
        .Join(tumble(180, seconds + rest))
        .Wait(tumbles ? 0 : rest + late)
        .Append(MoveTo(&flying, GetSeenCounterPoint(slot), last, Ease::OutSine))
        .Join(ScaleTo(&flying, icon.GetCounterScale(), last))
        .Join(tumble(90, last));
    return flight;
}

// Where the display really has its counter: the rules reckon with a fixed place, which also holds while there is no
// display.
Vec2 ItemCollectWindow::GetSeenCounterPoint(int slot) {
    const Vec2 onCanvas = GamePlay::hasLooks ? findCounter(slot) : Vec2();
    // A counter at exactly (0, 0) stands for none found, and the fixed point takes its place.
    return onCanvas == Vec2() ? GetCounterPoint(slot) : GetObject().FromCanvas(onCanvas);
}

void ItemCollectWindow::OnArrived(Object& icon, const ItemCollectInfo& info) {
    // The count goes down first, so this icon no longer makes the overlay busy while the game
    // handles its arrival.
    --mFlying;
    Game().OnCollectArrived(info);
    PlaySound("qv_sound_button_clicked");
    icon.Destroy();
}
