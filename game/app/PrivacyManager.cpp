// One stored flag.
#include "game/app/PrivacyManager.h"

#include "engine/Store.h"
#include "game/app/Only.h"

static constexpr const char* key = "keyHasAccept_PrivacyManager";

PrivacyManager& PrivacyManager::GetInstance() { return Only<PrivacyManager>(); }

void PrivacyManager::Load() { mHasAccept = Store::Get().GetInt(key) == 1; }

void PrivacyManager::Accept() {
    mHasAccept = true;
    Store::Get().SetInt(key, 1);
    Store::Get().Save();
}
