// Reads the list once.
#include "game/events/collect/tournament/RandomNameManager.h"

#include "engine/Assets.h"
#include "engine/Random.h"
#include "game/app/Named.h"

#include <sstream>

ENTER(RandomNameManager, Init);

RandomNameManager& RandomNameManager::GetInstance() {
    static RandomNameManager manager;
    return manager;
}

void RandomNameManager::Init() {
    mNames.clear();
    std::istringstream lines(Assets::Read("platform/random_names.txt").value_or(""));
    for (std::string name; std::getline(lines, name);)
        if (!name.empty()) mNames.push_back(name);
}

std::string RandomNameManager::GetRandomName() const {
    return mNames.empty() ? "" : mNames[std::size_t(LookRandom().Range(0, int(mNames.size())))];
}
