#include "game/levelflow/end/AddMoves.h"

#include "game/app/Only.h"
#include "game/app/native/NativeBridge.h"

#include <fmt/format.h>

AddMoves& AddMoves::GetInstance() { return Only<AddMoves>(); }

void AddMoves::ResetIfNewDay() {
    if (BeginsLaterDay(mLastResetTime)) mCountInDay = 0;
}

void AddMoves::AddVideoCount() {
    mCountInDay += 1;
    NativeBridge::SetAdjustEvent(fmt::format("revive_video_{}_of_day", std::min(mCountInDay.Get(), 5)));
}
