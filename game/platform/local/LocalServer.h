// Stands in for the game server: it keeps players in a file, and has friends and rivals for them. It answers as the
// server does, some time later by the game's clock.
//
//     LocalServer server(folder / "gameserver.json");
//     server.trouble = LocalServer::Trouble::loss;
//
// Several games may share a file, as phones share a server: each request reads and writes it whole.
#pragma once

#include "engine/device/Http.h"

#include <nlohmann/json.hpp>

#include <filesystem>
#include <string>
#include <string_view>

class LocalServer {
public:
    static LocalServer* Get() { return sInstance; } // the one of this game, if it has one

    explicit LocalServer(std::filesystem::path file = {}); // without a file it forgets all at the end
    LocalServer(const LocalServer&) = delete;
    ~LocalServer();

    void SetFile(std::filesystem::path file) { mFile = std::move(file); }

    // What goes wrong with all answers from now on. With the last three, the server does take a change.
    enum class Trouble { none, page, refusal, silence, late, cut, loss };
    Trouble trouble = Trouble::none;

    std::int64_t phoneAhead = 0; // seconds by which the asking phone's clock is ahead of the server's

    std::string Answer(std::string_view operation, const Http::Form& form); // as if there were no trouble
    nlohmann::json data; // "players" and "tournaments", as the last request has left them

private:
    Http::Reply Reply(const std::string& address, const Http::Form& form);
    void Read();

    std::filesystem::path mFile;
    static inline LocalServer* sInstance = nullptr;
};
