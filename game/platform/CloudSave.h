// Sends the player's record to the game server, and takes over a saved one.
#pragma once

#include <nlohmann/json_fwd.hpp>

#include <string>

class CloudSave {
public:
    static void AddUser(); // sends the local record for somebody whom the server doesn't know yet

    // Takes over whatever is better in the plug-in's record, a text of fourteen fields, and sends what is better here.
    // A damaged one changes nothing.
    static void RefreshProgress(const std::string& record);
    // The same for the server's answer about somebody who is logged in, but counts are added up: they become what the
    // server has, and what was won and spent here since. So nothing that two phones do gets lost. False when the answer
    // can't be read.
    static bool Join(const nlohmann::json& answer, const std::string& user, bool isAfterLogin);

    static void GrantPurchase(int commodity); // one before the first login is added to what the account has
};
