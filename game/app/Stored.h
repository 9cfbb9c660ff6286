// A value that a manager keeps under a key of its own. Reading asks the store, and writing changes just this key, so
// there is nothing to load, and an early call can't wipe what others have kept.
//
//     Stored<int> mFreeCount{"pimMap_KeyFreeCount_TurnTableManager"};
//     mFreeCount += 1;
//
// Lists are kept as their items, each followed by a comma. What is no number in a list of numbers reads 0.
//
// No date may lie more than 31 days ahead: the next start takes it for one that a wrong clock has written, and puts the
// present time in its place. saving/WrongClock.cpp names the exceptions.
#pragma once

#include "engine/base/DateTime.h"
#include "engine/device/Store.h"
#include "game/app/saving/WrongClock.h"

#include <algorithm>
#include <concepts>
#include <string>
#include <vector>

namespace stored {

using Numbers = std::vector<int>;
using Words = std::vector<std::string>;

// Reading leaves the value alone when the key is absent.
void Read(const Store& store, const std::string& key, int& value);
void Read(const Store& store, const std::string& key, float& value);
void Read(const Store& store, const std::string& key, bool& value);
void Read(const Store& store, const std::string& key, DateTime& value);
void Read(const Store& store, const std::string& key, std::string& value);
void Read(const Store& store, const std::string& key, Numbers& value);
void Read(const Store& store, const std::string& key, Words& value);

void Write(Store& store, const std::string& key, int value);
void Write(Store& store, const std::string& key, float value);
void Write(Store& store, const std::string& key, bool value);
void Write(Store& store, const std::string& key, DateTime value);
void Write(Store& store, const std::string& key, const std::string& value);
void Write(Store& store, const std::string& key, const Numbers& value);
void Write(Store& store, const std::string& key, const Words& value);

} // namespace stored

template <class T>
class Stored {
public:
    explicit Stored(std::string key, T otherwise = {}) : mKey(std::move(key)), mOtherwise(std::move(otherwise)) {}
    Stored(const Stored&) = delete;

    T Get() const {
        T value = mOtherwise;
        stored::Read(Store::Get(), mKey, value);
        return value;
    }
    operator T() const { return Get(); }

    Stored& operator=(const Stored& other) { return *this = other.Get(); }
    Stored& operator=(const T& value) {
        stored::Write(Store::Get(), mKey, value);
        return *this;
    }
    Stored& operator+=(const T& more) requires std::integral<T> { return *this = Get() + more; }

    // For lists
    template <class Item>
    void Add(const Item& item) {
        T items = Get();
        items.push_back(item);
        *this = items;
    }
    template <class Item>
    bool Contains(const Item& item) const {
        const T items = Get();
        return std::find(items.begin(), items.end(), item) != items.end();
    }

private:
    std::string mKey;
    T mOtherwise;
};

// For limits that begin anew each calendar day: true only once a day, since it stores the day.
inline bool BeginsNewDay(Stored<DateTime>& last) {
    const DateTime now = DateTime::Now();
    if (last.Get().Date() == now.Date()) return false;
    last = now;
    return true;
}

// The same, but a clock that was set back begins no new day.
inline bool BeginsLaterDay(Stored<DateTime>& last) { return DateTime::Now() >= last && BeginsNewDay(last); }

// Corrects an end that lies later than it can, counted from now: it was stored while the clock was ahead.
inline void EndBy(Stored<DateTime>& end, DateTime latest) {
    if (end.Get() > latest && !WrongClock::IsReset()) end = latest;
}
