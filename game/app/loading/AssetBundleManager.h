// Reads templates only while somebody needs them. A bundle is a folder of assets/bundles, and gives the template that
// has the bundle's name. So far there is none:
//
//     const Template* const fair = AssetBundleManager::GetInstance()->Load("Fair");
//     AssetBundleManager::GetInstance()->Release("Fair");
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"

#include <filesystem>
#include <map>
#include <string>
#include <vector>

class Template;

class AssetBundleManager : public Component {
public:
    static AssetBundleManager* GetInstance() { return sInstance; }

    const Template* Load(const std::string& name); // or none; every one has to be released
    void Release(const std::string& name);

private:
    struct Entry {
        std::vector<std::string> templates;
        int refCount = 0;
    };

    void OnCreated() override { sInstance = this; }
    void OnShown() override { UnloadRoutine(); }
    Routine UnloadRoutine();
    void UnloadUnused();

    static inline Ref<AssetBundleManager> sInstance;

    std::map<std::string, Entry> mEntries;
};
