// The client of the game's small server, which keeps a copy of the player, and ranks friends and tournaments.
//
// The game never waits for it. A request that can't be sent, or gets no answer that makes sense, is one line in the
// log.
#pragma once

#include "engine/base/DateTime.h"
#include "engine/base/Ref.h"
#include "engine/device/Http.h"
#include "game/app/Hook.h"
#include "game/platform/RankBoardKind.h"
#include "game/platform/RankList.h"

#include <nlohmann/json.hpp>

#include <memory>
#include <optional>
#include <string>
#include <string_view>

inline Hook<void(const std::optional<RankList>&)> onFriendsRanked; // or the server doesn't answer
inline Hook<void(RankBoardKind, const RankList&)> onTournamentRanked;

class CloudData : public Mortal {
public:
    static CloudData& GetInstance();
    CloudData();

    // Where the server is, instead of the address in GameServer.json.
    void SetAddress(std::string address);
    bool HasServer() const { return !GetAddress().empty(); }

    // Only for players who are logged in. Before a change is sent, the server's copy is read and joined with the
    // player's record (CloudSave), since another phone may have changed it meanwhile. Then only the difference is sent.
    // What changes during all this goes together, afterwards.
    void UpdateUser(const std::string& data); // JSON
    void FirstAddUser(const std::string& data);
    void ReadUser(); // after a login; and again, until it has worked
    void CatchUp();  // after a start or a pause: the player may have gone on with another phone
    void ReadRank();

    void UploadActivityData(int score, int level, RankBoardKind board);
    void PullActivityData(int level, RankBoardKind board);
    void ResetActivityRank(RankBoardKind board); // the next tournament begins with another group of players

    void DeleteUserData(const std::string& userId);

    // Moves a time in a record from this phone's clock to the server's, and back. One of them may be years ahead.
    std::string ToServerTime(std::string_view text) const;
    std::string ToPhoneTime(std::string_view text) const;

private:
    using Receiver = void (CloudData::*)(const HttpAnswer& answer);

    const std::string& GetAddress() const; // or the one of a server within the game
    void CompareClocks(DateTime server);
    Http::Request Post(std::string_view operation, const Http::Form& form, Receiver receiver);
    Http::Request PostForUser(std::string_view operation, Http::Form form, Receiver receiver);
    void ComeBack();
    void ReadCopy();
    void SendChanges();
    void OnTaken();
    bool IsSameUser() const;
    void AskAgain();
    int GetRankId(int level, RankBoardKind board) const;

    void OnUserAdded(const HttpAnswer& answer);
    void OnUserRead(const HttpAnswer& answer);
    void OnUserUpdated(const HttpAnswer& answer);
    void OnFriendsRanked(const HttpAnswer& answer);
    void OnBellsRanked(const HttpAnswer& answer);
    void OnStarsRanked(const HttpAnswer& answer);
    void OnUserDeleted(const HttpAnswer& answer);
    void Ignore(const HttpAnswer&) {}

    std::string mAddress;            // empty: there is no server
    Http::Request mRequest = 0;      // about the player's copy; 0 while there is none
    Http::Request mSending = -1;     // the last one that sent a change
    std::string mUser;               // whose copy it is
    nlohmann::ordered_json mChanges; // since it was read
    DateTime mAskedAt;
    int mRegistrationRetries = 0, mFailures = 0, mLateCopies = 0;
    std::shared_ptr<const void> mNextTry; // while it will ask again by itself
    std::int64_t mAhead = 0;              // seconds by which this phone's clock is ahead of the server's
};
