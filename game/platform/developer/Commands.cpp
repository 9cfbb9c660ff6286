// A game server and an account for a script, in place of those in assets/platform: see tools/gameserver.py.
#include "engine/Store.h"
#include "engine/developer/Driver.h"
#include "game/platform/CloudData.h"
#include "game/platform/local/LocalPlugin.h"

static const DriverCommand server("server", "ADDRESS", [](World&, const DriverCommand::Words& words) {
    CloudData::GetInstance().SetAddress(words[0]);
    return std::string();
});

static const DriverCommand account("account", "ID USER", [](World&, const DriverCommand::Words& words) {
    Store::Get().SetString(LocalPlugin::UserKey, words[0] + "|" + words[1]);
    Store::Get().Save();
    return std::string();
});
