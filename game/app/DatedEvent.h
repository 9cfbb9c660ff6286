// An event that comes and goes with the calendar. What all of them share stands here: finding the period, opening it
// once, how often its window pops up by itself, the time that is left, the end. An event is a row of data:
//
//     static DatedEvent snowman({.name = "SnowmanNoticeManager", .periods = {Days("2020-12-11", …)}});
//
// and where it has rules of its own, a class over it:
//
//     class SnowmanManager final : public DatedEvent {
//         SnowmanManager() : DatedEvent({.name = "SnowmanManager", .periods = {Days("2020-12-21", …)}}) {}
//         Stored<int> mStage{Key("CurStage")};
//         void OnOpened(const EventPeriod&) override { mStage = 0; }
//     };
//     EVENT(SnowmanManager);    in SnowmanManager.cpp
//
// That is all it takes: the start, the map, levels won and lost, and purchases reach every event that there is.
// Templates, and the map's tables of buttons and windows, find it by its name.
#pragma once

#include "game/app/Stored.h"
#include "game/app/store/CommodityPack.h"

#include <limits>
#include <optional>
#include <string>
#include <vector>

struct EventPeriod {
    DateTime begin, end;
    std::string id; // a period with an id opens only once, one without again and again
};

// From midnight of the first day to the last second of the last one.
EventPeriod Days(std::string_view first, std::string_view last, std::string id);
// A period for each day. Its id is the name with the date: "qv_SeriesPushLv_2020_11_1".
std::vector<EventPeriod> EachDay(std::string_view first, std::string_view last, const std::string& name);
// The period around now of an event that comes every year: FindYearly(now, "10-30", "11-02"). It may open again.
std::optional<EventPeriod> FindYearly(DateTime now, std::string_view first, std::string_view last);

struct EventRow {
    std::string name;          // of its class; the keys of all that it stores end with it
    std::string prefix = "qv"; // and begin with this
    std::vector<EventPeriod> periods = {};
    int unlockLevel = std::numeric_limits<int>::max(); // without a level it never opens
    std::string openedWord = "OpenStatus";             // of the key that holds the periods opened so far
    std::string openedSuffix = "";                     // a new suffix forgets these periods
    bool keepsActivityId = false;                      // stores the id of the open period, too

    bool popsDaily = false; // its window may pop up once a day, not once a period

    enum class End { reached, passed } end = End::reached; // whether it is over at the end, or only after it
    bool endsAtStart = true;  // looks for its end when the game starts, not only on the map
    bool opensLocked = false; // below its unlock level it opens, but never pops up
};

class DatedEvent {
public:
    explicit DatedEvent(EventRow row);
    DatedEvent(const DatedEvent&) = delete;
    virtual ~DatedEvent();

    // Those that have a place in the start, and all others.
    static void Start(std::initializer_list<std::string_view> names);
    static void StartOthers();

    static std::vector<DatedEvent*> GetAll();       // in the order in which they have started
    static DatedEvent* Find(std::string_view name); // none when nobody is called so
    const std::string& GetName() const { return mRow.name; }

    virtual void Init(); // when the game starts

    virtual void Refresh(); // when the player comes home; it does the three that follow
    void CheckExpiry();
    void TryOpen();
    virtual void ResetDailyPopCount();

    // Called when a level is won for the first time. True when that brought something that the victory window shows.
    virtual bool AddLevelWin() { return false; }
    virtual void OnLevelFailed() {} // or left

    virtual void SetLevelStars(int /*index*/, int /*stars*/) {} // of a level of its own
    virtual bool IsInVictoryWindow() const { return false; }    // whether that shows now how far it is

    // The pack that it sells as this commodity, or none.
    virtual const CommodityPack* GetPackById(int) const { return nullptr; }
    virtual void OnPackBought() {}

    bool IsValid() const { return mIsValid; }
    bool IsUnlocked() const;
    int GetRemainingSeconds() const; // -1 unless it is open for this player
    std::string GetDates() const;    // "10.26~11.8": of the days around now, or of those that come next
    virtual std::optional<EventPeriod> FindPeriod(DateTime now) const;

    // Whether its window may pop up by itself. Who opens it for that reason calls AddPopCount.
    virtual bool CanAutoPop() const;
    virtual void AddPopCount() { mPopCount += 1; }

    // For tests and developers, who play events at other times.
    EventRow& GetRow() { return mRow; }
    const EventRow& GetRow() const { return mRow; }

protected:
    std::string Key(std::string_view word) const;

    virtual bool MayOpen() const { return true; } // conditions beside its dates and its level
    virtual void OnOpened(const EventPeriod&) {}  // here its counters begin anew
    virtual void OnExpired() {}
    virtual bool IsHeldOpen() const { return false; } // past its end, because a prize still waits

    DateTime GetEndTime() const { return mEndTime; }
    void Close() { mIsValid = false; } // before its time, after the last prize

private:
    EventRow mRow;

protected:
    Stored<bool> mIsValid{Key("IsValid")};
    Stored<DateTime> mEndTime{Key("EndTime")}; // may lie far ahead: WrongClock knows this key
    Stored<int> mPopCount{Key("PopCount")};
    Stored<DateTime> mPopCountResetTime{Key("PopCountResetTime")};
    Stored<std::vector<std::string>> mOpened{Key(mRow.openedWord) + mRow.openedSuffix};

private:
    Stored<std::string> mActivityId{Key("ActivityID")};
};

template <class Event>
Event* FindEvent(std::string_view name) {
    return dynamic_cast<Event*>(DatedEvent::Find(name));
}

// Makes the event of a class that other files include, so that it is known before anybody asks the class for it.
#define EVENT(Class) static const DatedEvent& s##Class##Event = Class::GetInstance()
