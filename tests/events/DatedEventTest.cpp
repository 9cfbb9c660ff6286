// The life of an event as the clock takes it through its period, with restarts between.
#include "game/app/DatedEvent.h"

#include "game/app/boot/LoadScene.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/saving/WrongClock.h"
#include "game/map/entry/MapRefresh.h"
#include "game/shop/PurchaseGrant.h"
#include "tests/app/AppTest.h"

namespace {

struct DatedEventTest : AppTest {
    DatedEventTest() { Reach(30); }

    EventRow row{.name = "FairManager",
                 .periods = EachDay("2026-01-09", "2026-01-11", "qv_Fair"),
                 .unlockLevel = 30,
                 .openedSuffix = "_1"};

    // A map that is entered at that time, after a fresh start of the game.
    std::string Enter(const char* time) const {
        SetTime(time);
        DatedEvent event(row);
        event.Init();
        event.CheckExpiry();
        event.TryOpen();
        event.ResetDailyPopCount();
        if (!event.IsValid()) return "closed";
        if (!event.CanAutoPop()) return "open";
        event.AddPopCount();
        return "pops up";
    }
};

} // namespace

TEST_F(DatedEventTest, OpensOnceInEachPeriod) {
    const std::pair<const char*, const char*> visits[] = {
        {"2026-01-08 23:00:00", "closed"},  {"2026-01-09 00:00:00", "closed"}, // the very first second doesn't count
        {"2026-01-09 00:00:01", "pops up"}, {"2026-01-09 20:00:00", "open"},   {"2026-01-09 23:59:59", "closed"},
        {"2026-01-10 08:00:00", "pops up"}, {"2026-01-09 12:00:00", "open"}, // a clock set back opens nothing again
        {"2026-01-11 08:00:00", "pops up"}, {"2026-01-12 08:00:00", "closed"}, {"2026-01-11 12:00:00", "closed"},
    };
    for (const auto& [time, state] : visits) EXPECT_EQ(Enter(time), state) << time;
    EXPECT_EQ(Store::Get().GetString("qv_KeyOpenStatus_FairManager_1"),
              "qv_Fair_2026_1_9,qv_Fair_2026_1_10,qv_Fair_2026_1_11,");
}

TEST_F(DatedEventTest, OnePeriodIsntTakenForAnotherWhoseIdBeginsAlike) {
    row.periods = EachDay("2026-01-01", "2026-01-10", "qv_Fair");
    EXPECT_EQ(Enter("2026-01-10 08:00:00"), "pops up");
    SetTime("2026-01-11 08:00:00");
    DatedEvent(row).CheckExpiry();
    EXPECT_EQ(Enter("2026-01-01 08:00:00"), "pops up");
}

TEST_F(DatedEventTest, PopsUpEachDayOfALongPeriod) {
    row.periods = {Days("2026-01-09", "2026-01-11", "qv_Fair_2026")};
    row.popsDaily = true;
    EXPECT_EQ(Enter("2026-01-09 08:00:00"), "pops up");
    EXPECT_EQ(Enter("2026-01-09 23:00:00"), "open");
    EXPECT_EQ(Enter("2026-01-10 00:00:00"), "pops up");
    EXPECT_EQ(DatedEvent(row).GetRemainingSeconds(), 2 * 86400 - 1);
}

TEST_F(DatedEventTest, WaitsForItsLevel) {
    Reach(29);
    EXPECT_EQ(Enter("2026-01-09 08:00:00"), "closed");
    row.opensLocked = true;
    EXPECT_EQ(Enter("2026-01-09 08:00:00"), "open");
    EXPECT_EQ(DatedEvent(row).GetRemainingSeconds(), -1);
}

// One of two months lives through restarts, but a clock that was months ahead has used it up.
TEST_F(DatedEventTest, OpensOnceAlsoWhenTheClockWasAhead) {
    row.periods = {Days("2026-03-01", "2026-04-30", "qv_Fair_2026")};
    const std::pair<const char*, const char*> visits[] = {{"2026-03-05 08:00:00", "pops up"},
                                                          {"2026-03-06 08:00:00", "open"},
                                                          {"2026-01-20 08:00:00", "closed"},
                                                          {"2026-03-05 08:00:00", "closed"}};
    for (const auto& [time, state] : visits) {
        SetTime(time);
        const DatedEvent fair(row);
        WrongClock::Correct();
        EXPECT_EQ(Enter(time), state) << time;
    }
}

// Nobody has heard of this one, and it is in no list.
TEST_F(DatedEventTest, ANewOneIsReachedByAllThatConcernsIt) {
    static constexpr CommodityPack pack{.CommodityId = 58, .Coins = 70};
    struct Fair : DatedEvent {
        using DatedEvent::DatedEvent;
        void Init() override { heard += "start "; }
        void OnOpened(const EventPeriod&) override { heard += "open "; }
        void OnLevelFailed() override { heard += "lost "; }
        const CommodityPack* GetPackById(int commodity) const override { return commodity == 58 ? &pack : nullptr; }
        void OnPackBought() override { heard += "sold "; }
        std::string heard;
    } fair(row);
    SetTime("2026-01-09 08:00:00");
    onStart();
    RefreshFeatures();
    onLevelLost();
    const int coins = player.Gold;
    PurchaseGrant::Grant(58);
    EXPECT_EQ(fair.heard, "start open lost sold ");
    EXPECT_EQ(player.Gold, coins + 70);
}
