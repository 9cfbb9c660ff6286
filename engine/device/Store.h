// Keeps all that has to outlive the game: numbers and texts under names.
//
//     Store& store = Store::Get();
//     store.SetInt("coins", store.GetInt("coins", 100) + 5);
//
// Reading never waits for the disk. All that changes in one tick is written together at its end, or not at all.
#pragma once

#include "engine/base/DateTime.h"

#include <cstdio>
#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <variant>

struct sqlite3;

class Store {
public:
    using Value = std::variant<int, float, std::string>;

    static Store& Get();

    // Keeps everything in this folder from now on. Damaged data is set aside, and the newest good copy takes its place.
    // False, with a line in the log, when there is a fault that the player has to mend.
    bool Open(const std::filesystem::path& folder);
    enum class Fault { None, InUse, NotWritable }; // another game runs there; the disk is full, or the folder protected
    Fault GetFault() const { return mFault; }      // when opening; or when writing, until that works again
    // Forgets everything, and from now on writes no files: for tests. Until a folder is opened, the store is like this,
    // too.
    void OpenInMemory();

    // These give `otherwise` when there is no such value, or a text in the place of a number, or the reverse.
    int GetInt(std::string_view key, int otherwise = 0) const;
    float GetFloat(std::string_view key, float otherwise = 0) const;
    std::string GetString(std::string_view key, std::string otherwise = "") const;
    // None when it is absent; one that can't be read counts as the year 1, so that nothing waits for it.
    std::optional<DateTime> GetDate(std::string_view key) const;
    bool Has(std::string_view key) const { return mValues.contains(key); }
    using Values = std::map<std::string, Value, std::less<>>;
    const Values& GetAll() const { return mValues; }

    void SetInt(std::string_view key, int value) { Set(key, value); }
    void SetFloat(std::string_view key, float value) { Set(key, value); }
    void SetString(std::string_view key, std::string_view value) { Set(key, std::string(value)); }
    void SetDate(std::string_view key, DateTime value) { SetString(key, value.ToString()); }
    void Delete(std::string_view key);
    void DeleteAll();

    // What changes in this tick was paid for: it survives even the loss of power.
    void SavePurchase() { mIsPurchase = true; }

    void Commit();   // at the end of the tick
    void KeepCopy(); // when the game is put aside; the store does it itself when it opens and after a purchase

private:
    void Set(std::string_view key, Value value);
    Fault Lock();
    bool CanWrite() const;
    int Read(); // gives SQLite's result, as Write does
    int ReadValues();
    int Write();
    int Restore(int result);
    void SetAside();
    std::filesystem::path GetCopy() const { return mFile.string() + ".copy"; }

    Values mValues;
    std::set<std::string, std::less<>> mChanged; // since the last commit
    bool mIsPurchase = false;
    Fault mFault = Fault::None;
    std::filesystem::path mFile;
    std::unique_ptr<std::FILE, int (*)(std::FILE*)> mLock{nullptr, &std::fclose};
    std::unique_ptr<sqlite3, std::function<void(sqlite3*)>> mDatabase;
};
