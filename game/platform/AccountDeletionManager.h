// Remembers who was logged in last, so that their data can still be deleted after they have logged out.
#pragma once

#include "game/app/Only.h"
#include "game/app/Stored.h"

class AccountDeletionManager {
public:
    static AccountDeletionManager& GetInstance() { return Only<AccountDeletionManager>(); }

    std::string GetUserId() const { return mUserId; }
    void SetUserId(const std::string& id) { mUserId = id; }

private:
    Stored<std::string> mUserId{"_KeyUserID_AccountDeletionManager"};
};
