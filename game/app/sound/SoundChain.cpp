#include "game/app/sound/SoundChain.h"

#include "engine/base/Assets.h"

static std::string GetStep(const std::string& name, int step) {
    return step == 0 ? name : name + '-' + std::to_string(step + 1);
}

std::string SoundChain::Next(const std::string& name, float seconds) {
    constexpr float pause = 4;      // a player thinks for as long
    constexpr float moment = 0.04f; // what sounds together stays one note
    const auto [place, isNew] = mClimbs.try_emplace(name);
    Climb& climb = place->second;
    if (isNew) {
        while (!Assets::Find("sounds/" + GetStep(name, climb.count) + ".ogg").empty()) ++climb.count;
    } else if (seconds - climb.last > pause) climb.plays = 0;
    else if (seconds - climb.last > moment) ++climb.plays;
    climb.last = seconds;

    const int top = climb.count - 1;
    if (top == 0) return name;
    const int way = climb.plays % (2 * top);
    return GetStep(name, way <= top ? way : 2 * top - way);
}
