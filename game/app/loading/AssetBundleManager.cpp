// A bundle that nobody holds any more is given up within a second.
#include "game/app/loading/AssetBundleManager.h"

#include "engine/base/Assets.h"
#include "engine/scene/Template.h"
#include "game/app/GameLog.h"

COMPONENT(AssetBundleManager);

const Template* AssetBundleManager::Load(const std::string& name) {
    if (!mEntries.contains(name)) {
        const std::filesystem::path door = Assets::Find("bundles/" + name + "/" + name + ".xml");
        if (door.empty()) return nullptr;
        Template::LoadAll(door.parent_path());
        for (const auto& file : std::filesystem::recursive_directory_iterator(door.parent_path()))
            if (file.path().extension() == ".xml") mEntries[name].templates.push_back(file.path().stem());
    }
    ++mEntries[name].refCount;
    return Template::Get(name);
}

void AssetBundleManager::Release(const std::string& name) {
    if (const auto entry = mEntries.find(name); entry != mEntries.end()) --entry->second.refCount;
}

Routine AssetBundleManager::UnloadRoutine() {
    for (;;) {
        co_await Seconds(1);
        UnloadUnused();
    }
}

void AssetBundleManager::UnloadUnused() {
    std::erase_if(mEntries, [](const auto& held) {
        const auto& [name, entry] = held;
        if (entry.refCount < 0) GameLog::LogWarning("卸载资源包，引用计数小于 0：{}", name);
        if (entry.refCount > 0) return false;
        for (const std::string& asset : entry.templates) Template::GetAll().erase(asset);
        return true;
    });
}
