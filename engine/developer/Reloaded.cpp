#include "engine/developer/Reloaded.h"

#include "engine/base/Assets.h"
#include "engine/base/Log.h"
#include "engine/host/Host.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <algorithm>
#include <utility>
#include <vector>

using Time = std::filesystem::file_time_type;

struct Watched {
    std::function<std::filesystem::path()> find;
    std::function<void()> takeOver;
    Time newest{};
};

static std::vector<Watched>& GetAll() {
    static std::vector<Watched> all;
    return all;
}

static Time GetNewest(const std::filesystem::path& path) {
    std::error_code none; // an editor may be replacing it right now
    Time newest = std::filesystem::last_write_time(path, none);
    for (const auto& entry : std::filesystem::recursive_directory_iterator(path, none))
        newest = std::max(newest, entry.last_write_time(none));
    return newest;
}

static void Look(World& world) {
    for (Watched& watched : GetAll()) {
        const std::filesystem::path path = watched.find();
        const Time newest = GetNewest(path);
        if (std::exchange(watched.newest, newest) == newest) continue;
        LogInfo("{} has changed", path.filename().string());
        watched.takeOver();
    }
    world.CallLater(1, world.GetRoot().GetLife(), [&world] { Look(world); });
}

static void Begin(World& world) {
    for (Watched& watched : GetAll()) watched.newest = GetNewest(watched.find());
    Look(world);
}

Reloaded::Reloaded(std::function<std::filesystem::path()> find, std::function<void()> takeOver) {
    GetAll().push_back({std::move(find), std::move(takeOver)});
    Host::watch = &Begin;
}

static const Reloaded templates(&Assets::GetTemplateFolder, [] { Template::LoadAll(Assets::GetTemplateFolder()); });
static const Reloaded pictures([] { return Assets::Find("art/pictures.txt"); },
                               [] { Pictures::GetInstance().Reload(); });
