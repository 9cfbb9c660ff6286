// One stored flag.
#include "game/app/PrivacyManager.h"

#include "engine/Store.h"

static constexpr const char* key = "keyHasAccept_PrivacyManager";

PrivacyManager& PrivacyManager::GetInstance() {
    static PrivacyManager manager;
    return manager;
}

void PrivacyManager::Load() { mHasAccept = Store::Get().GetInt(key) == 1; }

void PrivacyManager::Accept() {
    mHasAccept = true;
    Store::Get().SetInt(key, 1);
    Store::Get().Save();
}
