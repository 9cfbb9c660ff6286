#include "game/map/entry/MapRefresh.h"

#include "game/app/DatedEvent.h"
#include "game/daily/sign/WeekSignManager.h"
#include "game/daily/tasks/EveryDayActivityManager.h"
#include "game/events/collect/keys/KeyActivityManager.h"
#include "game/events/collect/thief/CatchThiefManager.h"
#include "game/shop/piggy/PiggyBankManager.h"

void RefreshFeatures() {
    for (DatedEvent* const event : DatedEvent::GetAll()) event->Refresh();
    PiggyBankManager::GetInstance().CheckExpiry();
    PiggyBankManager::GetInstance().TryOpen();
    EveryDayActivityManager::GetInstance().CheckExpiry();
    EveryDayActivityManager::GetInstance().TryStartToday();
    KeyActivityManager::GetInstance().CheckExpiry();
    KeyActivityManager::GetInstance().TryOpen();
    WeekSignManager::GetInstance().CheckExpiry();
    WeekSignManager::GetInstance().TryOpen();
    WeekSignManager::GetInstance().SignToday();
    CatchThiefManager::GetInstance().CheckExpiry();
}
