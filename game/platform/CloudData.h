// The client of the game's small server, which keeps a copy of the player, and ranks friends and tournaments.
//
// Play never waits for it: what can't be sent, and an answer that doesn't come or makes no sense, is one line in the
// log.
#pragma once

#include "engine/base/DateTime.h"
#include "engine/base/Ref.h"
#include "engine/device/Http.h"
#include "game/platform/RankBoardKind.h"
#include "game/platform/RankList.h"

#include <nlohmann/json.hpp>

#include <optional>
#include <string>
#include <string_view>

class CloudData : public Mortal {
public:
    static CloudData& GetInstance();
    CloudData();

    // Where the server is, instead of the address in GameServer.json.
    void SetAddress(std::string address);
    bool HasServer() const { return !GetAddress().empty(); }

    // Only for somebody who is logged in. The data are JSON. Changes are held back until the server's copy was read and
    // joined with the player, or the first one was taken: they would damage what another phone has saved. They go out
    // one after the other, and again if the server was away.
    void FirstAddUser(const std::string& data);
    void UpdateUser(const std::string& data);
    void ReadUser(); // after a login; and again, until it has worked
    void OnLoggedOut();
    bool HasJoined() const { return mHasJoined; }
    void CatchUp(); // after a start or a long pause: the player may have gone on with another phone
    void ReadRank();

    void UploadActivityData(int score, int level, RankBoardKind board);
    void MoveActivityData(int score, int level, RankBoardKind board); // after a login, from the device to the account
    void PullActivityData(int level, RankBoardKind board);
    void ResetActivityRank(RankBoardKind board); // the next tournament begins with another group of players

    void DeleteUserData(const std::string& userId);

    // A moment in a record, by the server's clock and by this phone's. One of them may be years ahead.
    std::string ToServerTime(std::string_view text) const;
    std::string ToPhoneTime(std::string_view text) const;

private:
    using Handler = void (CloudData::*)(const HttpAnswer& answer);

    const std::string& GetAddress() const; // or the one of a server within the game
    void CompareClocks(DateTime server);
    Http::Request Post(std::string_view operation, Http::Form form, Handler handler);
    Http::Request PostForUser(std::string_view operation, Http::Form form, Handler handler);
    void Join();
    bool IsSameUser() const;
    void AskAgain();
    void SendChanges();
    int GetRankId(int level, RankBoardKind board) const;
    void UploadScore(const std::string& user, const std::string& name, int score, int level, RankBoardKind board);

    void OnUserAdded(const HttpAnswer& answer);
    void OnUserRead(const HttpAnswer& answer);
    void OnUserUpdated(const HttpAnswer& answer);
    void OnFriendsRanked(const HttpAnswer& answer);
    void OnBellsRanked(const HttpAnswer& answer);
    void OnStarsRanked(const HttpAnswer& answer);
    void OnUserDeleted(const HttpAnswer& answer);
    void Ignore(const HttpAnswer&) {}

    std::string mAddress;                                       // empty: there is no server
    Http::Request mJoining = 0, mUpdating = 0;                  // the first reads the server's copy, or makes it
    std::string mUser;                                          // whose copy it is
    bool mHasJoined = false;                                    // since the start
    nlohmann::json mHeldBack = nlohmann::json::object(), mSent; // changes, and those that are on their way
    int mRegistrationRetries = 0, mFailures = 0;
    bool mWillAskAgain = false;
    DateTime mLeftAt, mReadAt; // the second: when it was last in step with the server
    std::int64_t mAhead = 0;   // seconds, of this phone's clock before the server's
};
