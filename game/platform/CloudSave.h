// The player's record as the game server keeps it: what is sent for a new player, and how a saved one comes back.
#pragma once

#include <nlohmann/json_fwd.hpp>

#include <optional>
#include <string>
#include <vector>

class CloudSave {
public:
    static void AddUser(); // sends the local record for somebody whom the server doesn't know yet

    // Fourteen fields in one text, from the server's answer; nothing when that can't be read.
    static std::string MakeRestoreRecord(const nlohmann::json& answer);
    // Takes over whatever is better in such a record, and sends what is better here. A damaged one changes nothing.
    static void RefreshProgress(const std::string& record);
    // The same after a login or a start. `changed` names the fields that have changed here since phone and server were in
    // step; the others are as the server says, for coins may have been spent on another phone. Without the list they have
    // never been. When the server still has one of the `known` values, nobody else has changed it and this phone is right,
    // else it is the better of both.
    static void CatchUp(const std::string& record, const std::optional<std::vector<std::string>>& changed,
                        const nlohmann::json& known);

    // What is bought before phone and server are in step comes on top of what the server has.
    static void GrantPurchase(int commodity);
};
