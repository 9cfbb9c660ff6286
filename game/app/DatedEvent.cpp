// The life of an event: closed, open for one period, closed again.
#include "game/app/DatedEvent.h"

#include "game/app/Label.h"
#include "game/app/ProgressManager.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>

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

DatedEvent::DatedEvent(EventRow row) : mRow(std::move(row)) {}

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

bool DatedEvent::IsUnlocked() const { return ProgressManager::GetInstance().mCurrentLevel >= mRow.unlockLevel; }

std::optional<EventPeriod> DatedEvent::FindPeriod(DateTime now) const {
    const auto found = std::find_if(mRow.periods.begin(), mRow.periods.end(),
                                    [&](const EventPeriod& period) { return period.begin < now && now < period.end; });
    return found == mRow.periods.end() ? std::nullopt : std::optional(*found);
}

void DatedEvent::CheckExpiry() {
    const DateTime now = DateTime::Now();
    const bool isOver = mRow.end == EventRow::End::reached ? now >= mEndTime : now > mEndTime;
    if (!mIsValid || !isOver || IsHeldOpen()) return;
    mIsValid = false;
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

// Periods that follow each other without a pause are one. When all are over, the last one is told.
std::string DatedEvent::GetDates() const {
    const std::vector<EventPeriod>& periods = mRow.periods;
    std::string dates;
    for (std::size_t first = 0, next = 0; first < periods.size(); first = next) {
        for (next = first + 1; next < periods.size() && periods[next].begin - periods[next - 1].end <= 1;) ++next;
        const DateTime::Parts begin = periods[first].begin.ToParts(), end = periods[next - 1].end.ToParts();
        dates = ReplaceNumbers(Localize("{EventDates}").value_or(""),
                               {{10, begin.month}, {26, begin.day}, {11, end.month}, {8, end.day}});
        if (DateTime::Now() < periods[next - 1].end) break;
    }
    return dates;
}

using GetEvent = std::function<DatedEvent&()>;

static std::map<std::string, GetEvent, std::less<>>& GetEvents() {
    static std::map<std::string, GetEvent, std::less<>> events;
    return events;
}

EventEntries::EventEntries(const std::string& name, GetEvent getEvent) {
    const auto enter = [&](const char* operation, auto method) {
        mEntries.push_back(std::make_unique<Entry>(name + operation, std::function(std::move(method))));
    };
    enter(".Init", [=] { getEvent().Init(); });
    enter(".Refresh", [=] { getEvent().Refresh(); });
    enter(".TryOpen", [=] { getEvent().TryOpen(); });
    enter(".IsValid", [=] { return getEvent().IsValid(); });
    enter(".CanAutoPop", [=] { return getEvent().CanAutoPop(); });
    enter(".AddPopCount", [=] { getEvent().AddPopCount(); });
    enter(".GetRemainingSeconds", [=] { return getEvent().GetRemainingSeconds(); });
    enter(".GetUnlockLevel", [=] { return getEvent().GetRow().unlockLevel; });
    enter(".GetDates", [=] { return getEvent().GetDates(); });
    GetEvents()[name] = std::move(getEvent);
}

DatedEvent* EventEntries::Find(std::string_view name) {
    const auto found = GetEvents().find(name);
    return found == GetEvents().end() ? nullptr : &found->second();
}

std::vector<std::string> EventEntries::GetNames() {
    std::vector<std::string> names;
    for (const auto& [name, getEvent] : GetEvents()) names.push_back(name);
    return names;
}

Announcement::Announcement(EventRow row)
    : DatedEvent(std::move(row)), mEntries(GetRow().name, [this]() -> DatedEvent& { return *this; }) {}

void Announcement::OnOpened(const EventPeriod& period) {
    if (GetRow().keepsActivityId) mActivityId = period.id;
}

void Announcement::OnExpired() {
    if (GetRow().keepsActivityId) mActivityId = "";
}
