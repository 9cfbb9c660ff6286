// The days on which gold levels run, and those on which they are announced.
#include "game/app/DatedEvent.h"
#include "game/levelflow/gold/GoldLevelManager.h"

static DatedEvent goldLevels({.name = "GoldLevelActivityManager",
                              .prefix = "wq",
                              .periods = {Days("2021-06-28", "2021-07-11",
                                               "wq_GoldLevelActivity_ID_2021_6_28_to_7_11")},
                              .openedWord = "OpenRecord"});

static DatedEvent notice({.name = "GoldLevelActivityNoticeManager",
                          .prefix = "wq",
                          .periods = {Days("2021-06-24", "2021-06-27", "wq_GoldLevelActivityNotice_2021_6_24_to_6_27")},
                          .openedWord = "OpenRecord"});

bool GoldLevelManager::AreOpen() { return goldLevels.IsValid(); }
