// Reads tables that the platform can send in place of the game's own. The last one is kept for starts without a
// connection.
#pragma once

#include "engine/base/Assets.h"
#include "engine/base/Log.h"
#include "engine/device/Store.h"
#include "game/app/native/NativeBridge.h"

#include <nlohmann/json.hpp>

#include <string>
#include <vector>

// Takes the first of these that isn't empty: the platform's parameter, the kept one, the game's own file. When it can't
// be read, the rows stay as they are, and the reader's name stands in the log.
template <class Row>
void ReadRemoteTable(const char* reader, const char* parameter, const char* key, const std::string& file,
                     std::vector<Row>& rows) {
    const std::string remote = NativeBridge::GetOnlineParam(parameter), kept = Store::Get().GetString(key);
    const std::string text = !remote.empty() ? remote : !kept.empty() ? kept : Assets::Read(file).value_or("");
    try {
        rows = nlohmann::json::parse(text).template get<std::vector<Row>>();
        if (!remote.empty()) Store::Get().SetString(key, remote);
    } catch (const nlohmann::json::exception& fault) {
        LogError("{}：{} can't be read: {}", reader, parameter, fault.what());
    }
}
