// The values are kept as JSON, by the names of the record.
#include "game/platform/CommonValues.h"

#include "game/app/Stored.h"
#include "game/platform/CloudData.h"

#include <nlohmann/json.hpp>

#include <algorithm>

using nlohmann::json;

// The values by their names, and whose they are ("fbid"). Behind each stands the one that was sent since, because the
// answer to that may have got lost.
static Stored<std::string> common("CloudData_Known");

// The values of the last account, until the server has answered for this one.
static Stored<std::string> commonBefore("CloudData_KnownBefore");

static json Load(const Stored<std::string>& from = common) {
    const json kept = json::parse(from.Get(), nullptr, false);
    json all = json::object();
    for (const auto& [field, values] : kept.items())
        if (values.is_array() && !values.empty()) all[field] = values;
    return all;
}

int CommonValues::ToCount(const json& value) {
    if (!value.is_string()) return value.is_number_integer() ? value.get<int>() : 0;
    const auto end = DateTime::Parse(CloudData::GetInstance().ToPhoneTime(value.get<std::string>()));
    return end ? int(std::clamp<std::int64_t>((*end - DateTime::Now() + 59) / 60, 0, Most)) : 0;
}

// When another phone has changed the value, nobody can tell whether a change that got no answer had arrived before
// that. Then the player gets the better of both.
int CommonValues::Add(const std::string& field, const json& own, const json& saved, bool isSameAccount) {
    json all = Load();
    stored::Numbers known;
    for (const json& value : all.value(field, json::array())) known.push_back(ToCount(value));
    all[field] = json::array({saved});
    common = all.dump();

    const int here = ToCount(own), there = ToCount(saved);
    if (known.empty()) return std::max(here, there);
    const int before = std::ranges::count(known, there) > 0 ? there : std::ranges::min(known);
    const std::int64_t theirs = isSameAccount ? there : std::max(there, before);
    return int(std::clamp<std::int64_t>(theirs + here - before, 0, Most));
}

bool CommonValues::PassTo(const std::string& user) {
    const json owner = json::array({user});
    if (Load().value("fbid", json()) == owner) return true;
    const bool isBack = Load(commonBefore).value("fbid", json()) == owner;
    if (isBack) common = commonBefore;
    else commonBefore = common;
    json all = Load();
    all["fbid"] = owner;
    common = all.dump();
    return isBack;
}

void CommonValues::OnSent(const json& record) {
    json all = Load();
    for (const auto& [field, value] : record.items()) {
        if (value.is_structured()) continue;
        json& values = all[field];
        if (values.size() > 1) values.erase(1); // the server didn't take it
        values.push_back(value);
    }
    common = all.dump();
}

void CommonValues::OnUnsent() {
    json all = Load();
    for (json& values : all) values = json::array({values.front()});
    common = all.dump();
}

void CommonValues::OnTaken(const std::string& user) {
    json all = Load();
    for (json& values : all) values = json::array({values.back()});
    all["fbid"] = json::array({user});
    common = all.dump();
    commonBefore = "";
}

void CommonValues::Begin(const std::string& field, const json& value) {
    json all = Load();
    all.emplace(field, json::array({value}));
    common = all.dump();
}

void CommonValues::Forget() { common = commonBefore = ""; }
