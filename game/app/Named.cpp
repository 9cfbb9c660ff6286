// The list of names is made at its first use, because entries come from all source files before main begins, in any
// order.
#include "game/app/Named.h"

#include "engine/base/Log.h"

#include <map>

static std::map<std::string, Entry*, std::less<>>& GetEntries() {
    static std::map<std::string, Entry*, std::less<>> entries;
    return entries;
}

Entry::Entry(std::string name, std::any operation, std::nullptr_t)
    : mName(std::move(name)), mOperation(std::move(operation)), mBefore(std::exchange(GetEntries()[mName], this)) {}

Entry::~Entry() {
    if (mBefore) GetEntries()[mName] = mBefore;
    else GetEntries().erase(mName);
}

const std::any* named::Find(std::string_view name) {
    const auto found = GetEntries().find(name);
    return found == GetEntries().end() ? nullptr : &found->second->mOperation;
}

void named::LogMismatch(std::string_view name) {
    LogError("{} was called with other arguments than it takes, or asked for another answer than it gives", name);
}
