// Remembers for each value of the player's record what this phone and the server last agreed on. The difference to that
// was won or spent here since, and is added to what other phones have saved meanwhile:
//
//     const int coins = CommonValues::Add("GoldCount", 5750, 4900, true);     // 5600 if both had 5050
//
// They are kept over restarts and logouts, until the account is deleted.
#pragma once

#include <nlohmann/json_fwd.hpp>

#include <string>

class CommonValues {
public:
    static constexpr int Most = 1'000'000'000; // no value grows beyond this, so that the next win doesn't overflow it

    // Gives the value that both have from now on, and remembers the saved one as agreed on. Unlimited lives, whose end
    // is a text, count in minutes that are left. In another account than last time, nothing was agreed on: there it is
    // the better of both, and what was won since is added to that.
    static int Add(const std::string& field, const nlohmann::json& own, const nlohmann::json& saved,
                   bool isSameAccount);
    static int ToCount(const nlohmann::json& value);

    // Hands the values over to the account that is logged in. True if they are its own, even if another account was
    // logged in meanwhile and the server never answered for that.
    static bool PassTo(const std::string& user);

    static void OnSent(const nlohmann::json& record);
    static void OnUnsent(); // that record has never left the phone
    static void OnTaken(const std::string& user);
    static void Begin(const std::string& field, const nlohmann::json& value); // unless there is one
    static void Forget();
};
