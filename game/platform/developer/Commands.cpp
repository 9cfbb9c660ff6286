// Script commands that choose the game server, its faults, the account, and how long all answers take.
#include "engine/developer/Driver.h"
#include "engine/device/Store.h"
#include "game/platform/CloudData.h"
#include "game/platform/local/LocalPlatform.h"
#include "game/platform/local/LocalServer.h"

#include <fmt/ranges.h>

#include <algorithm>
#include <cstdlib>

// Games that name the same file are like phones with the same server.
static std::string ShareServer(World&, const DriverCommand::Words& words) {
    if (!LocalServer::Get()) return "assets/platform/LocalPlatform.json names no gameServer";
    CloudData::GetInstance().SetAddress("");
    LocalServer::Get()->SetFile(std::filesystem::absolute(words[0]));
    return "";
}

// The server answers like this from now on: see LocalServer::Trouble.
static std::string MakeTrouble(World&, const DriverCommand::Words& words) {
    static constexpr std::string_view kinds[] = {"none", "page", "refusal", "silence", "late", "cut", "loss"};
    const auto found = std::ranges::find(kinds, words[0]);
    if (found == std::end(kinds)) return fmt::format("it is one of: {}", fmt::join(kinds, ", "));
    if (LocalServer::Get()) LocalServer::Get()->trouble = LocalServer::Trouble(found - std::begin(kinds));
    return "";
}

static std::string ChooseAccount(World&, const DriverCommand::Words& words) {
    Store::Get().SetString(LocalPlugin::UserKey, words[0] + "|" + words[1]);
    return "";
}

// From now on the store, the adverts and the social network take so long to answer, whatever the player does meanwhile.
static std::string DelayAnswers(World&, const DriverCommand::Words& words) {
    if (LocalPlatform::Get()) LocalPlatform::Get()->GetAnswers().delay = std::strtof(words[0].c_str(), nullptr);
    return "";
}

static const DriverCommand answers[] = {
    {"server", "FILE", "shares a server with other games", &ShareServer},
    {"trouble", "KIND", "lets the server fail", &MakeTrouble},
    {"account", "ID USER", "chooses who logs in", &ChooseAccount},
    {"delay", "SECONDS", "lets stores and adverts answer late", &DelayAnswers},
};
