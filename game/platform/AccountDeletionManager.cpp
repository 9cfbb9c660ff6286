#include "game/platform/AccountDeletionManager.h"

#include "engine/device/Store.h"
#include "game/app/Only.h"

static constexpr const char* userKey = "_KeyUserID_AccountDeletionManager";

AccountDeletionManager& AccountDeletionManager::GetInstance() { return Only<AccountDeletionManager>(); }

void AccountDeletionManager::LoadUserId() { mUserId = Store::Get().GetString(userKey); }

void AccountDeletionManager::SetUserId(const std::string& id) {
    mUserId = id;
    Store::Get().SetString(userKey, id);
}
