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

// Takes the first of these that can be read: the platform's parameter, the kept one, the game's own file. When none
// can, the rows stay as they are. True when there are rows.
template <class Row>
bool ReadRemoteTable(const char* parameter, const char* key, const std::string& file, std::vector<Row>& rows) {
    const std::string remote = NativeBridge::GetOnlineParam(parameter);
    for (const std::string& text : {remote, Store::Get().GetString(key), Assets::Read(file).value_or("")}) {
        if (text.empty()) continue;
        try {
            rows = nlohmann::json::parse(text).template get<std::vector<Row>>();
            if (text == remote) Store::Get().SetString(key, text);
            Store::Get().Save();
            return true;
        } catch (const nlohmann::json::exception& fault) {
            LogError("the table {} can't be read: {}", parameter, fault.what());
        }
    }
    return false;
}
