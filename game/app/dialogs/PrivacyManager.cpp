#include "game/app/dialogs/PrivacyManager.h"

#include "engine/device/Store.h"
#include "game/app/Only.h"

static constexpr const char* acceptKey = "keyHasAccept_PrivacyManager";

PrivacyManager& PrivacyManager::GetInstance() { return Only<PrivacyManager>(); }

void PrivacyManager::Load() { mHasAccept = Store::Get().GetInt(acceptKey) == 1; }

void PrivacyManager::Accept() {
    mHasAccept = true;
    Store::Get().SetInt(acceptKey, 1);
}
