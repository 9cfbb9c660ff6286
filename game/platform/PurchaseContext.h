// Tells the store about the player with each purchase: twelve facts in one text.
#pragma once

#include <string>

class PurchaseContext {
public:
    static PurchaseContext& GetInstance();

    // A short code of the offer, such as "G0". It stays until another window sets its own.
    void SetSourceTag(std::string tag) { mSourceTag = std::move(tag); }
    std::string BuildContext() const;

private:
    std::string mSourceTag;
};
