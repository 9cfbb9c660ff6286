// Charges of one colour that set off together arrive one after the other, the lowest first.
#include "game/board/play/overlays/BigRocketPowerCollectWindow.h"

#include "engine/scene/World.h"
#include "game/board/GamePlay.h"
#include "game/board/records/ItemKinds.h"

#include <algorithm>

// Only queues the charge; OnLateUpdate launches it, so that charges of one tick can be sorted
// together first.
void BigRocketPowerCollectWindow::Enqueue(const RocketPowerCollectInfo& info) {
    // The late update of this tick already counts for the wait.
    const std::int64_t wait = info.mDelay > 0 ? World::ToTicks(info.mDelay) - 1 : 0;
    // A wait of 3 ticks asked for at tick 10 gives start 12, as the late updates of ticks 10, 11
    // and 12 make up the three.
    mWaiting.push_back({info, GetWorld().GetTick() + wait});
}

// The queue has to go too, or charges still waiting would set off after the clearing.
void BigRocketPowerCollectWindow::Clear() {
    BoardOverlay::Clear();
    mWaiting.clear();
}

void BigRocketPowerCollectWindow::OnLateUpdate() {
    if (mWaiting.empty()) return;
    std::vector<RocketPowerCollectInfo> due;
    std::erase_if(mWaiting, [&](const Charge& charge) {
        const bool isDue = charge.start <= GetWorld().GetTick();
        if (isDue) due.push_back(charge.info);
        return isDue;
    });
    // Sorting by colour puts equal colours side by side, which the count of places below needs.
    // Charges of equal colour and height keep the order in which they were queued.
    std::ranges::stable_sort(due, {}, [](const auto& info) { return std::pair(info.mColor, info.mStartWorld.y); });
    int place = 0;
    for (std::size_t i = 0; i < due.size(); ++i) {
        // Two charges of one colour followed by one of another get the places 0, 1 and 0.
        place = i > 0 && due[i].mColor == due[i - 1].mColor ? place + 1 : 0;
        Launch(due[i], place);
    }
}

void BigRocketPowerCollectWindow::Launch(const RocketPowerCollectInfo& info, int place) {
    Object& charge = AddFlying("cube_" + std::string(GetName(info.mColor)), ToFlightSpace(info.mStartWorld));
    charge.SetIndex(0); // behind those before it
    const Vec2 from = charge.position, to = ToFlightSpace(info.mEndWorld);
    const Vec2 control{(from.x + to.x) / 2, std::min(from.y, to.y) - 300};
    // The place lengthens the flight instead of delaying its start. From (0, 0) to (0, 400) the
    // bow measures 300 + 700 = 1000, so place 0 takes 0.67 seconds and place 2 takes 0.87.
    const float seconds = float(place) * 0.1f + GetBowLength(from, control, to) / 1500;
    ++mFlying;
    // The index is copied, because info belongs to a list that is gone when the charge arrives.
    const auto arrive = [this, &charge, index = info.mRocketIndex] { OnArrived(charge, index); };
    FlyTo(charge, control, to, seconds).Then({this, arrive});
    if (GamePlay::hasLooks) ScaleTo(&charge, 0.5f, seconds);
}

void BigRocketPowerCollectWindow::OnArrived(Object& charge, int rocketIndex) {
    --mFlying;
    Game().AddHitCount(rocketIndex);
    PlaySound("qv_sound_button_clicked");
    charge.Destroy();
}
