// All values lie in one SQLite table. It is read whole when it is opened, and from then on only written.
#include "engine/device/Store.h"

#include "engine/base/Log.h"

#include <sqlite3.h>
#include <sys/file.h>

#include <cerrno>
#include <cmath>
#include <fstream>
#include <system_error>

namespace fs = std::filesystem;

using Statement = std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)>;

static Statement Prepare(sqlite3& database, const char* sql) {
    sqlite3_stmt* statement = nullptr;
    sqlite3_prepare_v2(&database, sql, -1, &statement, nullptr);
    return {statement, &sqlite3_finalize};
}

static int Run(sqlite3& database, const char* sql) { return sqlite3_exec(&database, sql, nullptr, nullptr, nullptr); }

static void BindText(const Statement& statement, int place, const std::string& text) {
    sqlite3_bind_text(statement.get(), place, text.data(), int(text.size()), SQLITE_STATIC);
}

static void Bind(const Statement& statement, int place, const Store::Value& value) {
    if (const int* number = std::get_if<int>(&value)) sqlite3_bind_int(statement.get(), place, *number);
    else if (const float* fraction = std::get_if<float>(&value)) sqlite3_bind_double(statement.get(), place, *fraction);
    else BindText(statement, place, std::get<std::string>(value));
}

static std::string GetText(const Statement& row, int column) {
    const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(row.get(), column));
    return text ? std::string(text, sqlite3_column_bytes(row.get(), column)) : "";
}

// Any other error counts as damage, since another copy of the file may be good.
static bool IsDamage(int result) {
    return result != SQLITE_OK && result != SQLITE_EMPTY && result != SQLITE_BUSY && result != SQLITE_NOMEM;
}

Store& Store::Get() {
    static Store store;
    return store;
}

void Store::OpenInMemory() { *this = {}; }

bool Store::Open(const fs::path& folder) {
    OpenInMemory();
    std::error_code ignored; // Lock tells when the folder can't be used
    fs::create_directories(folder, ignored);
    mFile = folder / "player.db";

    const Fault fault = Lock();
    const int result = fault == Fault::None ? Restore(Read()) : SQLITE_CANTOPEN;
    if (result == SQLITE_OK) {
        KeepCopy();
        return true;
    }
    const bool isInUse = fault == Fault::InUse || result == SQLITE_BUSY;
    LogError("{} can't be used: {}", mFile.string(), isInUse ? "the game is running already" : sqlite3_errstr(result));
    OpenInMemory();
    mFault = isInUse ? Fault::InUse : Fault::NotWritable;
    return false;
}

// Only one game at a time may read or repair these files. The system unlocks them however the game ends.
Store::Fault Store::Lock() {
    mLock.reset(std::fopen((mFile.string() + ".lock").c_str(), "ae"));
    if (!mLock) return Fault::NotWritable;
    return flock(fileno(mLock.get()), LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK ? Fault::InUse : Fault::None;
}

bool Store::CanWrite() const {
    const fs::path probe = mFile.string() + ".probe";
    std::error_code ignored;
    std::ofstream file(probe);
    file << std::string(1 << 20, ' ') << std::flush; // more than any player's record
    const bool isFine = file.good();
    file.close();
    fs::remove(probe, ignored);
    return isFine;
}

// Sets damaged files aside, until one is found or begun that can be used.
int Store::Restore(int result) {
    if (IsDamage(result) && !CanWrite()) return result; // the disk is full, and the file may be fine
    for (const char* instead : {"the newest good copy takes its place", "a new one begins"}) {
        if (IsDamage(result)) {
            LogError("{} is damaged and set aside; {}", mFile.string(), instead);
            SetAside();
        } else if (result != SQLITE_EMPTY) {
            return result;
        }
        mDatabase = nullptr;
        std::error_code ignored;
        fs::rename(GetCopy(), mFile, ignored); // at the first start there is none
        result = Read();
    }
    if (result != SQLITE_EMPTY) return result;
    return Run(*mDatabase, "CREATE TABLE player (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
}

int Store::Read() {
    mValues.clear();
    mDatabase = nullptr; // closed before it is opened again
    sqlite3* opened = nullptr;
    int result = sqlite3_open(mFile.c_str(), &opened);
    mDatabase = {opened, &sqlite3_close};
    if (result == SQLITE_OK) result = Run(*opened, "PRAGMA locking_mode=EXCLUSIVE; PRAGMA journal_mode=WAL");
    if (result == SQLITE_OK) result = Run(*opened, "PRAGMA user_version=1"); // can it be written at all?
    if (result != SQLITE_OK) return result;

    // In WAL mode this loses nothing when the game is killed, and doesn't wait for the disk at every commit.
    Run(*opened, "PRAGMA synchronous=NORMAL");
    const Statement check = Prepare(*opened, "PRAGMA quick_check");
    if (sqlite3_step(check.get()) != SQLITE_ROW || GetText(check, 0) != "ok") return SQLITE_CORRUPT;
    const Statement table = Prepare(*opened, "SELECT 1 FROM sqlite_master");
    if ((result = sqlite3_step(table.get())) != SQLITE_ROW) return result == SQLITE_DONE ? SQLITE_EMPTY : result;
    return ReadValues();
}

int Store::ReadValues() {
    const Statement row = Prepare(*mDatabase, "SELECT key, value FROM player");
    int result = SQLITE_ERROR;
    while ((result = sqlite3_step(row.get())) == SQLITE_ROW) {
        Value& value = mValues[GetText(row, 0)];
        switch (sqlite3_column_type(row.get(), 1)) {
            case SQLITE_INTEGER: value = sqlite3_column_int(row.get(), 1); break;
            case SQLITE_FLOAT: value = float(sqlite3_column_double(row.get(), 1)); break;
            default: value = GetText(row, 1);
        }
    }
    return result == SQLITE_DONE ? SQLITE_OK : result;
}

// Keeps the damaged file, so that somebody can look at it. Its log goes with it, since SQLite would apply that to the
// file that takes its place.
void Store::SetAside() {
    mDatabase = nullptr;
    std::error_code ignored; // there need not be a log
    for (const char* part : {"-wal", "-shm", ""})
        fs::rename(mFile.string() + part, mFile.string() + ".damaged" + part, ignored);
}

// Written beside the old copy and then renamed, so that there is a whole one at any moment.
void Store::KeepCopy() {
    if (!mDatabase) return;
    const fs::path fresh = GetCopy().string() + ".new";
    std::error_code error;
    fs::remove(fresh, error);
    sqlite3* copy = nullptr;
    int result = sqlite3_open(fresh.c_str(), &copy);
    if (sqlite3_backup* backup = sqlite3_backup_init(copy, "main", mDatabase.get(), "main")) {
        sqlite3_backup_step(backup, -1);
        result = sqlite3_backup_finish(backup);
    }
    sqlite3_close(copy);
    if (result == SQLITE_OK) fs::rename(fresh, GetCopy(), error);
    if (result != SQLITE_OK || error) LogError("no copy of {} could be made", mFile.string());
}

void Store::Commit() {
    if (mDatabase && !mChanged.empty()) {
        if (const int result = Write(); result != SQLITE_OK) { // what has changed waits for the next time
            if (mFault == Fault::None) LogError("{} could not be written: {}", mFile.string(), sqlite3_errstr(result));
            mFault = Fault::NotWritable;
            return;
        }
        mFault = Fault::None;
    }
    mChanged.clear();
    if (!std::exchange(mIsPurchase, false) || !mDatabase) return;
    Run(*mDatabase, "PRAGMA wal_checkpoint(FULL)"); // on the disk, and not only with the system, when this returns
    KeepCopy();
}

int Store::Write() {
    Run(*mDatabase, "BEGIN");
    const Statement put = Prepare(*mDatabase, "REPLACE INTO player VALUES (?, ?)");
    const Statement remove = Prepare(*mDatabase, "DELETE FROM player WHERE key = ?");
    for (const std::string& key : mChanged) {
        const auto found = mValues.find(key);
        const Statement& statement = found == mValues.end() ? remove : put;
        BindText(statement, 1, key);
        if (found != mValues.end()) Bind(statement, 2, found->second);
        const int result = sqlite3_step(statement.get());
        sqlite3_reset(statement.get());
        if (result != SQLITE_DONE) {
            Run(*mDatabase, "ROLLBACK");
            return result;
        }
    }
    const int result = Run(*mDatabase, "COMMIT");
    if (result != SQLITE_OK) Run(*mDatabase, "ROLLBACK");
    return result;
}

int Store::GetInt(std::string_view key, int otherwise) const {
    const auto found = mValues.find(key);
    if (found == mValues.end()) return otherwise;
    if (const int* value = std::get_if<int>(&found->second)) return *value;
    const float* value = std::get_if<float>(&found->second);
    return value && std::abs(*value) < 0x1p31f ? int(*value) : otherwise;
}

float Store::GetFloat(std::string_view key, float otherwise) const {
    const auto found = mValues.find(key);
    if (found == mValues.end()) return otherwise;
    if (const float* value = std::get_if<float>(&found->second)) return *value;
    const int* value = std::get_if<int>(&found->second);
    return value ? float(*value) : otherwise;
}

std::string Store::GetString(std::string_view key, std::string otherwise) const {
    const auto found = mValues.find(key);
    const std::string* value = found == mValues.end() ? nullptr : std::get_if<std::string>(&found->second);
    return value ? *value : otherwise;
}

std::optional<DateTime> Store::GetDate(std::string_view key) const {
    const std::string text = GetString(key);
    if (text.empty()) return {};
    const auto date = DateTime::Parse(text);
    if (!date) LogWarning("{} is stored as '{}', which is no date", key, text);
    return date.value_or(DateTime());
}

void Store::Set(std::string_view key, Value value) {
    const auto found = mValues.find(key);
    if (found != mValues.end() && found->second == value) return; // managers write all they have
    mValues.insert_or_assign(std::string(key), std::move(value));
    mChanged.emplace(key);
}

void Store::Delete(std::string_view key) {
    const auto found = mValues.find(key);
    if (found == mValues.end()) return;
    mValues.erase(found);
    mChanged.emplace(key);
}

void Store::DeleteAll() {
    while (!mValues.empty()) Delete(std::string(mValues.begin()->first));
}
