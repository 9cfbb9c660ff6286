// Takes the answers of the platform, on purchases, videos and logins, and hands them to the window or manager
// that asked.
#pragma once

#include "game/app/Hook.h"
#include "game/platform/VideoRewardKind.h"

#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

inline Hook<void(VideoRewardKind)> onVideoWatched;           // game/VideoRewards.cpp says who pays
inline Hook<void(int commodity)> onPurchased;                // in the store: the player gets it
inline Hook<void()> onPageFollowed;                          // of the social network
inline Hook<void()> onLogInAnswered;                         // there, also when it has failed
inline Hook<void(const std::string& json)> onProductsListed; // with their prices, by the store

class GameInterfaceManager {
public:
    static GameInterfaceManager& GetInstance();

    // The plug-in calls this, with a method's name and one text. Answers that come before the player's record is loaded
    // have to wait: a purchase would be added to nothing, and saved.
    void Receive(std::string_view method, const std::string& text = "");
    void TakeWaitingAnswers();

    // Rewarded videos: what they are watched for, and where
    void PlayVideo(VideoRewardKind kind, std::string_view placement);
    void KeepVideoReward(); // it is earned, and paid when the advert has closed
    void PayEarnedVideos(); // those whose advert wasn't closed before the game ended

    // Buys in the store. Until it has answered, or for half a minute if the answer gets lost, nothing else can be
    // tapped, so that nobody buys twice. The tag tells the store from which offer the player came; without one, the
    // earlier tag stays.
    void BuyCommodity(int commodity, const std::string& sourceTag = "");

    // The social network
    const std::string& GetFacebookId();
    const std::string& GetFacebookName();
    void RefreshFacebookInfo();

    void OnAccountDeleted(bool isDone); // by the game server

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
    std::shared_ptr<const void> mPatience; // ends the wait for the store, unless a later purchase has begun
    std::string mFacebookId, mFacebookName;
    VideoRewardKind mVideoRewardKind = VideoRewardKind::autoMax; // it stays until the reward is given
    VideoRewardKind mPlayedVideo = VideoRewardKind::autoMax;     // another may be asked for before it has begun
};
