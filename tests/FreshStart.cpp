// Whatever outlives a world has to be forgotten here.
#include "tests/FreshStart.h"

#include "engine/base/Random.h"
#include "engine/host/Host.h"
#include "game/app/DatedEvent.h"
#include "game/app/Only.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/board/GameStatus.h"
#include "game/events/series/packs/HolidayPacks.h"
#include "game/levelflow/play/PropElement.h"
#include "game/shop/window/ShopWindow.h"

#include <filesystem>
#include <map>

// Tests open them to everybody.
static void LockEvents() {
    static const auto unlockLevels = [] {
        std::map<DatedEvent*, int> levels;
        for (DatedEvent* const event : DatedEvent::GetAll()) levels[event] = event->GetRow().unlockLevel;
        return levels;
    }();
    for (const auto& [event, level] : unlockLevels) event->GetRow().unlockLevel = level;
}

void ForgetLastGame() {
    const std::filesystem::path& folder = Host::GetInstance().GetDataFolder();
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    ForgetManagers();
    LockEvents();
    GameStatus::sCurrent = {};
    CurrentLevel::Reset();
    PropElement::mCurCanUseProp = PrizeType::autoMax;
    SetFirstSeed(1);
    ShopWindow::SetUIType(ShopTab::shop);
    HolidayPacks::christmas = HolidayPacks::halloween = {}; // which samples of windows fill
}
