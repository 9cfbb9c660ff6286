#include "game/events/collect/tournament/TournamentRanking.h"

#include "engine/base/ByteBuffer.h"
#include "engine/base/File.h"
#include "engine/base/Random.h"
#include "engine/host/Host.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/Label.h"
#include "game/platform/AccountDeletionManager.h"
#include "game/platform/CloudData.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/RandomNameManager.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <string_view>
#include <unordered_map>

TournamentRanking::TournamentRanking(const std::string& name, RankBoardKind board, std::function<int()> getOwnScore)
    : mName(name), mBoard(board), mGetOwnScore(std::move(getOwnScore)), mReceiveTime("qv_KeyReceiveDataTime_" + name) {}

void TournamentRanking::AllowRequests() { ++sVisit; }

bool TournamentRanking::RequestRanking() {
    if (std::exchange(mRequest, sVisit) == sVisit) return false;
    mIsWaiting = true;
    CloudData::GetInstance().PullActivityData(GetReachedLevel(), mBoard);
    return true;
}

RankingEntry* TournamentRanking::FindEntry(const std::string& id) {
    const auto found = std::ranges::find(mEntries, id, &RankingEntry::userId);
    return found == mEntries.end() ? nullptr : &*found;
}

const RankingEntry* TournamentRanking::GetOwnEntry() const {
    const auto found = std::ranges::find(mEntries, mOwnId, &RankingEntry::userId);
    return found == mEntries.end() ? nullptr : &*found;
}

int TournamentRanking::GetOwnRank() const {
    const RankingEntry* const own = GetOwnEntry();
    return own ? own->rank : NoRank;
}

// Players without a social account have the number of their device as an id.
static bool IsDeviceId(const std::string& id) { return id.size() == 32 || id.size() == 36; }

static RankingEntry MakeRival(const RankField& row) {
    RankingEntry rival{.userId = row.fbid, .userName = row.fbname, .score = row.score};
    if (IsDeviceId(row.fbid)) rival.avatarName = fmt::format("random-avatar-{}", LookRandom().Range(0, 9));
    if (IsDeviceId(row.fbid) || row.fbname.empty()) rival.randomName = RandomNameManager::GetInstance().GetRandomName();
    return rival;
}

// The id under which the player took part before he logged in or out. In the list it must not be a rival of his.
static std::string GetEarlierId() {
    return NativeBridge::HasLoginFacebook() ? NativeBridge::GetUniqueId()
                                            : AccountDeletionManager::GetInstance().GetUserId();
}

void TournamentRanking::MergeServerRanking(std::vector<RankField> rows) {
    if (!std::exchange(mIsWaiting, false) || rows.empty()) return; // it comes too late, or tells nothing
    // An answer may leave the player out. He keeps his shown score, and comes behind those who had the same before.
    RankingEntry own = MakeOwnEntry();
    if (const RankingEntry* const before = GetOwnEntry()) own.shownScore = before->shownScore;
    std::erase_if(rows, [id = GetEarlierId()](const RankField& row) { return row.fbid == id; });
    constexpr std::size_t none = -1;
    std::unordered_map<std::string_view, std::size_t> places; // in the list, of all who are in the answer
    for (const RankField& row : rows) places.emplace(row.fbid, none);
    std::erase_if(mEntries, [&](const RankingEntry& entry) { return !places.contains(entry.userId); });
    for (std::size_t i = 0; i < mEntries.size(); ++i) places.find(mEntries[i].userId)->second = i;
    for (const RankField& row : rows) {
        std::size_t& place = places.find(row.fbid)->second;
        if (place == none) {
            place = mEntries.size();
            mEntries.push_back(MakeRival(row));
        } else mEntries[place].score = row.score;
    }
    PlaceOwnEntry(std::move(own));
    PaceShownScores();
    mReceiveTime = DateTime::Now();
    Save();
}

RankingEntry TournamentRanking::MakeOwnEntry() const {
    RankingEntry own{.score = mGetOwnScore()};
    if (GameInterfaceManager& social = GameInterfaceManager::GetInstance(); NativeBridge::HasLoginFacebook()) {
        own.userId = social.GetFacebookId();
        own.userName = RandomNameManager::GetInstance().GetShownName(social.GetFacebookName(), own.userId);
    } else {
        own.userId = NativeBridge::GetUniqueId();
        own.userName = own.randomName = Localize("{Me}").value_or("");
        own.avatarName = "random-avatar-0";
    }
    return own;
}

void TournamentRanking::PlaceOwnEntry(RankingEntry own) {
    mOwnId = own.userId;
    if (RankingEntry* const known = FindEntry(mOwnId)) {
        own.shownScore = known->shownScore;
        *known = std::move(own);
    } else mEntries.push_back(std::move(own));
    Sort();
}

// The longer ago the last answer was, the further rivals have come meanwhile.
static int GetPace(DateTime last) {
    const std::int64_t hours = last == DateTime() ? 0 : std::min<std::int64_t>((DateTime::Now() - last) / 3600, 10);
    return hours < 1 ? 1 : int(2 * hours + 5);
}

void TournamentRanking::PaceShownScores() {
    const int own = mGetOwnScore(), pace = GetPace(mReceiveTime);
    float gap = 0; // they don't all stand on one step
    for (auto rival = mEntries.rbegin(); rival != mEntries.rend(); ++rival) {
        if (rival->score <= own) {
            rival->shownScore = rival->score;
            continue;
        }
        const int climbed = pace * LookRandom().Range(1, 4);
        rival->shownScore = rival->shownScore < own ? own + climbed + int(std::ceil(gap)) : rival->shownScore + climbed;
        rival->shownScore = std::min(rival->shownScore, rival->score);
        gap += 0.2f;
    }
    Sort();
}

void TournamentRanking::Sort() {
    std::ranges::stable_sort(mEntries, std::greater(), &RankingEntry::shownScore);
    for (std::size_t i = 0; i < mEntries.size(); ++i) mEntries[i].rank = int(i);
    ++mVersion;
}

// The files

static std::filesystem::path GetPath(const char* kind, const std::string& name) {
    return Host::GetInstance().GetDataFolder() / (std::string(kind) + name);
}
static constexpr char listFile[] = "qv_RankingFileName_", ownFile[] = "qv_AinRankingFileName_";

void TournamentRanking::ClearRanking() {
    mEntries.clear();
    mOwnId.clear();
    Store::Get().SetString("qv_KeyReceiveDataTime_" + mName, ""); // there was none
    mIsWaiting = false;
    ++mVersion;
    Store::Get().Commit(); // the paid prize is saved first, and then the place goes
    std::error_code none;
    for (const char* kind : {listFile, ownFile}) std::filesystem::remove(GetPath(kind, mName), none);
}

void TournamentRanking::Load() {
    mEntries.clear();
    LoadList();
    LoadOwnEntry();
}

static bool ReadEntry(ByteBuffer& file, RankingEntry& entry) {
    return file.ReadString(entry.userId) && file.ReadString(entry.userName) && file.ReadInt(entry.score) &&
           file.ReadString(entry.avatarName) && file.ReadString(entry.randomName) && file.ReadInt(entry.shownScore);
}

void TournamentRanking::LoadList() {
    const std::optional<std::string> bytes = ReadFile(GetPath(listFile, mName));
    if (!bytes) return;
    ByteBuffer file;
    file.SetBytes(*bytes);
    int count = 0;
    if (!file.ReadInt(count) || count < 0 || count > file.GetBytesLeft()) return; // damaged, and asked for anew
    for (RankingEntry entry; count > 0 && ReadEntry(file, entry); --count) mEntries.push_back(entry);
    Sort();
}

// The player's row in the list knows more of him than this file, so it counts if there is one.
void TournamentRanking::LoadOwnEntry() {
    const std::optional<std::string> bytes = ReadFile(GetPath(ownFile, mName));
    if (!bytes) return;
    ByteBuffer file;
    file.SetBytes(*bytes);
    RankingEntry own;
    if (!file.ReadString(own.userId) || !file.ReadString(own.userName) || !file.ReadInt(own.score)) return;
    mOwnId = own.userId;
    if (mEntries.empty()) return; // alone he would be the first
    if (RankingEntry* const known = FindEntry(mOwnId)) known->score = mGetOwnScore();
    else PlaceOwnEntry(own);
}

void TournamentRanking::Save() const {
    ByteBuffer list, own;
    std::size_t bytes = 4;
    for (const RankingEntry& entry : mEntries)
        bytes += 16 + entry.userId.size() + entry.userName.size() + entry.avatarName.size() + entry.randomName.size();
    list.Allocate(int(bytes));
    list.WriteInt(std::int32_t(mEntries.size()));
    for (const RankingEntry& entry : mEntries) {
        list.WriteString(entry.userId);
        list.WriteString(entry.userName);
        list.WriteInt(entry.score);
        list.WriteString(entry.avatarName);
        list.WriteString(entry.randomName);
        list.WriteInt(entry.shownScore);
    }
    if (!list.HasFailed()) WriteFile(GetPath(listFile, mName), list.ToBytes());
    const RankingEntry* const entry = GetOwnEntry();
    if (!entry) return;
    own.Allocate(int(12 + entry->userId.size() + entry->userName.size()));
    own.WriteString(entry->userId);
    own.WriteString(entry->userName);
    own.WriteInt(entry->score);
    own.WriteInt(entry->rank);
    if (!own.HasFailed()) WriteFile(GetPath(ownFile, mName), own.ToBytes());
}
