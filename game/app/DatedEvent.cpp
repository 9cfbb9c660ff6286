#include "game/app/DatedEvent.h"

#include "game/app/levels/ProgressManager.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

static DateTime ParseDay(std::string_view day) { return DateTime::Parse(day).value_or(DateTime()); }

EventPeriod Days(std::string_view first, std::string_view last, std::string id) {
    return {ParseDay(first), ParseDay(last).AddDays(1).AddSeconds(-1), std::move(id)};
}

std::vector<EventPeriod> EachDay(std::string_view first, std::string_view last, const std::string& name) {
    std::vector<EventPeriod> periods;
    for (DateTime day = ParseDay(first); day <= ParseDay(last); day = day.AddDays(1)) {
        const DateTime::Parts date = day.ToParts();
        periods.push_back(
            {day, day.AddDays(1).AddSeconds(-1), fmt::format("{}_{}_{}_{}", name, date.year, date.month, date.day)});
    }
    return periods;
}

std::optional<EventPeriod> FindYearly(DateTime now, std::string_view first, std::string_view last) {
    const std::string year = std::to_string(now.ToParts().year);
    EventPeriod period = Days(fmt::format("{}-{}", year, first), fmt::format("{}-{}", year, last), "");
    return period.begin < now && now < period.end ? std::optional(period) : std::nullopt;
}

// All events. Their order matters to some: a star tournament waits for the bells.
static std::vector<DatedEvent*>& GetEvents() {
    static std::vector<DatedEvent*> events;
    return events;
}
static std::ptrdiff_t startedCount = 0; // in this start: they come first

void DatedEvent::Start(std::initializer_list<std::string_view> names) {
    std::vector<DatedEvent*>& events = GetEvents();
    for (const std::string_view name : names) {
        DatedEvent* const event = Find(name);
        std::erase(events, event);
        events.insert(events.begin() + startedCount++, event);
        event->Init();
    }
}

void DatedEvent::StartOthers() {
    const std::vector<DatedEvent*> events = GetEvents();
    std::for_each(events.begin() + std::exchange(startedCount, 0), events.end(),
                  [](DatedEvent* other) { other->Init(); });
}

DatedEvent::DatedEvent(EventRow row) : mRow(std::move(row)) { GetEvents().push_back(this); }

DatedEvent::~DatedEvent() { std::erase(GetEvents(), this); }

std::vector<DatedEvent*> DatedEvent::GetAll() { return GetEvents(); }

DatedEvent* DatedEvent::Find(std::string_view name) {
    const auto found = std::ranges::find(GetEvents(), name, &DatedEvent::GetName);
    return found == GetEvents().end() ? nullptr : *found;
}

std::string DatedEvent::Key(std::string_view word) const {
    return fmt::format("{}_Key{}_{}", mRow.prefix, word, mRow.name);
}

void DatedEvent::Init() {
    if (mRow.endsAtStart) CheckExpiry();
}

void DatedEvent::Refresh() {
    CheckExpiry();
    TryOpen();
    ResetDailyPopCount();
}

bool DatedEvent::IsUnlocked() const { return GetReachedLevel() >= mRow.unlockLevel; }

std::optional<EventPeriod> DatedEvent::FindPeriod(DateTime now) const {
    const auto found = std::find_if(mRow.periods.begin(), mRow.periods.end(),
                                    [&](const EventPeriod& period) { return period.begin < now && now < period.end; });
    return found == mRow.periods.end() ? std::nullopt : std::optional(*found);
}

// The stored end counts: an event that began while the clock was ahead lasts until then.
void DatedEvent::CheckExpiry() {
    const DateTime now = DateTime::Now();
    const bool isOver = mRow.end == EventRow::End::reached ? now >= mEndTime : now > mEndTime;
    if (!mIsValid || !isOver || IsHeldOpen()) return;
    mIsValid = false;
    if (mRow.keepsActivityId) mActivityId = "";
    OnExpired();
}

void DatedEvent::TryOpen() {
    if (mIsValid || (!IsUnlocked() && !mRow.opensLocked) || !MayOpen()) return;
    const std::optional<EventPeriod> period = FindPeriod(DateTime::Now());
    if (!period || (!period->id.empty() && mOpened.Contains(period->id))) return;
    mIsValid = true;
    mEndTime = period->end;
    if (!period->id.empty()) mOpened.Add(period->id);
    mPopCount = 0;
    if (mRow.keepsActivityId) mActivityId = period->id;
    OnOpened(*period);
}

void DatedEvent::ResetDailyPopCount() {
    if (mRow.popsDaily && IsUnlocked() && mIsValid && BeginsNewDay(mPopCountResetTime)) mPopCount = 0;
}

int DatedEvent::GetRemainingSeconds() const {
    const DateTime now = DateTime::Now();
    return IsUnlocked() && mIsValid && now < mEndTime ? int(mEndTime - now) : -1;
}

bool DatedEvent::CanAutoPop() const { return IsUnlocked() && mIsValid && mPopCount <= 0; }

// Names the days of all periods. Those that follow each other without a pause count as one, and when all are over, the
// last one is named.
std::string DatedEvent::GetDates() const {
    const std::vector<EventPeriod>& periods = mRow.periods;
    std::string dates;
    for (std::size_t first = 0, next = 0; first < periods.size(); first = next) {
        for (next = first + 1; next < periods.size() && periods[next].begin - periods[next - 1].end <= 1;) ++next;
        const DateTime::Parts begin = periods[first].begin.ToParts(), end = periods[next - 1].end.ToParts();
        dates = fmt::format("{}.{}~{}.{}", begin.month, begin.day, end.month, end.day);
        if (DateTime::Now() < periods[next - 1].end) break;
    }
    return dates;
}
