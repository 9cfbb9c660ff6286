// Remembers who was logged in last, so that their data can still be deleted after they have logged out.
#pragma once

#include <string>

class AccountDeletionManager {
public:
    static AccountDeletionManager& GetInstance();

    void LoadUserId();
    const std::string& GetUserId() const { return mUserId; }
    void SetUserId(const std::string& id);

private:
    std::string mUserId;
};
