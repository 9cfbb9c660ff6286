// What the player keeps: numbers and texts under names.
//
//     Store& store = Store::Get();
//     store.SetInt("coins", store.GetInt("coins", 100) + 5);
//     store.Save();
//
// Reading never waits for the disk. All that is saved in one tick is written together at its end, or not at all.
#pragma once

#include <string>
#include <string_view>

class Store {
public:
    static Store& Get();

    // A value that is absent, or of another type and no number either, gives the default.
    int GetInt(std::string_view key, int otherwise = 0) const;
    float GetFloat(std::string_view key, float otherwise = 0) const;
    std::string GetString(std::string_view key, std::string otherwise = "") const;
    bool Has(std::string_view key) const;

    void SetInt(std::string_view key, int value);
    void SetFloat(std::string_view key, float value);
    void SetString(std::string_view key, std::string_view value);
    void Delete(std::string_view key);

    // Asks for what has been set to be written at the end of the tick.
    void Save();
    // The same for what was paid for: it survives even the loss of power.
    void SavePurchase();
};
