// What this phone and the server last had in common of each value in the player's record. What is more or less here was
// won or spent here since, and comes on top of what other phones have saved meanwhile:
//
//     const int coins = CommonValues::Add("GoldCount", 5750, 4900, true);     // 5600 if both had 5050
//
// They are kept over restarts and logouts, until the account is deleted.
#pragma once

#include <nlohmann/json_fwd.hpp>

#include <string>

class CommonValues {
public:
    static constexpr int Most = 1'000'000'000; // of anything: the next win mustn't go beyond all numbers

    // What both have now, of their own value and the one that the server has saved. Of unlimited lives, whose end is a
    // text, these are the minutes left. In another account than last time they never had anything in common: there it is
    // the better of both, and what was won since comes on top of that.
    static int Add(const std::string& field, const nlohmann::json& own, const nlohmann::json& saved,
                   bool isSameAccount);
    static int ToCount(const nlohmann::json& value);

    // To who is logged in. True if they are his own, also after a moment in another account for which the server hasn't
    // answered.
    static bool PassTo(const std::string& user);

    static void OnSent(const nlohmann::json& record);
    static void OnTaken(const std::string& user);
    static void Begin(const std::string& field, const nlohmann::json& value); // unless there is one
    static void Forget();
};
