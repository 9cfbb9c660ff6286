// Where the answers of the platform arrive: purchases, videos, login, rankings. What was asked for is handed to the
// window or manager that asked.
#pragma once

#include "game/app/player/FriendScore.h"
#include "game/platform/RankList.h"
#include "game/platform/VideoRewardKind.h"

#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

class GameInterfaceManager {
public:
    static GameInterfaceManager& GetInstance();

    // The plug-in's way in: it calls by name, with one text. What comes before the player's record is loaded has to wait
    // for it: a purchase would be added to nothing, and saved. During a change of scene, nobody would see what he got.
    void Receive(std::string_view method, const std::string& text = "");
    void TakeWaitingAnswers();

    // Rewarded videos: what for, and which
    void PlayVideo(VideoRewardKind kind, std::string_view placement) {
        SetVideoRewardKind(kind);
        PlayVideo(placement);
    }
    void SetVideoRewardKind(VideoRewardKind kind) { mVideoRewardKind = kind; }
    VideoRewardKind GetVideoRewardKind() const { return mVideoRewardKind; }
    void PlayVideo(std::string_view placement);
    void KeepVideoReward(); // it is earned, and paid when the advert has closed
    void PayEarnedVideos(); // those whose advert nobody has closed before the game ended

    // In the store. Nothing else can be tapped until it has answered, so nobody buys twice; or for half a minute, if the
    // answer gets lost. The tag tells it in which offer the player was; without one, the earlier tag stays.
    void BuyCommodity(int commodity, const std::string& sourceTag = "");

    // The social network
    const std::string& GetFacebookId();
    const std::string& GetFacebookName();
    std::string GetOwnName(); // as he reads it himself
    void RefreshFacebookInfo();
    void ForgetUser() { mFacebookId = mFacebookName = ""; }
    void FollowUsOnFacebook();

    // Answers of the game server
    void AddUser(std::string_view unused = "");
    void OnAccountDeleted(bool isDone);
    void ClearFriendScores() { mFriendScores.clear(); }
    void UpdateFBRankScore(const RankList& ranking);
    void UpdateCollectRankScore(const std::vector<RankField>& rows, int ownRank);
    void UpdateStarRankScore(const std::vector<RankField>& rows, int ownRank);

private:
    void LetWait(std::string_view method, const std::string& text);
    void GrantVideoReward();
    static void PayVideo(VideoRewardKind kind);
    void OnPurchased(const std::string& commodity);
    void OnPurchaseRestored();
    void OnPurchaseCancelled();
    void OnPurchaseFailed(const std::string& message);
    void OnLoggedIn(const std::string& answer);
    void RaiseCoins(const std::string& coins);
    void RaiseBoosters(const std::string& counts);
    void OnSplashAdvert();

    std::vector<std::pair<std::string, std::string>> mWaitingAnswers;
    std::shared_ptr<const void> mPatience; // with the store, in the latest purchase
    std::string mFacebookId, mFacebookName;
    std::vector<FriendScore> mFriendScores;
    VideoRewardKind mVideoRewardKind = VideoRewardKind::autoMax; // until it is given
    VideoRewardKind mPlayedVideo = VideoRewardKind::autoMax;     // another may be asked for before it has begun
};
