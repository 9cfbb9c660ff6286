// The player's record as the game server keeps it: what is sent for a new player, and how a saved one comes back.
#pragma once

#include <nlohmann/json_fwd.hpp>

#include <string>
#include <vector>

class CloudSave {
public:
    static void AddUser(); // sends the local record for somebody whom the server doesn't know yet

    // Fourteen fields in one text, from the server's answer; nothing when that can't be read.
    static std::string MakeRestoreRecord(const nlohmann::json& answer);
    // Takes over whatever is better in such a record, and sends what is better here. A damaged one changes nothing.
    static void RefreshProgress(const std::string& record);
    // The same at a start, for a phone that has been in step with the server: what hasn't changed here since is as the
    // server says. Coins may have been spent on another phone. `changed` names the fields that have. When the server
    // still has one of the `known` values, nobody else has changed it and this phone is right, else the better of both.
    static void CatchUp(const std::string& record, const std::vector<std::string>& changed,
                        const nlohmann::json& known);
};
