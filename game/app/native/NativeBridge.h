// Makes all calls of the game into the native plug-in, and holds a few others that belong with them. Without a plug-in
// these do nothing, and a question gets false, 0 or an empty text.
#pragma once

#include "game/app/Hook.h"
#include "game/app/native/Plugin.h"

#include <string>
#include <string_view>

inline Hook<void(const std::string& patch)> onRecordChanged; // for the server's copy of the player, as JSON

class NativeBridge {
public:
    static inline bool Enabled = true;
    static inline int SdkReady = -1; // 1 when the adverts have started; the boot waits for it

    // Start
    static void InitSDK();
    static void LoadAds();
    static std::string GetUniqueId(); // of the device
    static std::string GetCountry();  // as two small letters
    static std::string GetOnlineParam(std::string_view key);
    static int GetAbTestConfigType();
    static void SetAbTestConfigType(int type);
    static void SetAbTestGameMode(std::string_view mode);
    static void SetPolicyResult(std::string_view answer);
    static void OnExit();
    static void OnRate();
    static void OnSendMail();
    static bool CanEnterFirstLevel() { return true; }
    static void ReportReturningPlayer() {}
    static void OnFpsWindowClosed() {}

    // Milestones, by the role that AdjustEvents.json gives an identifier to, or by an identifier itself.
    static void SetAdjustEvent(std::string_view event);
    static void SetAdjustEventOnce(std::string_view event, std::string_view key); // then stores 1 under `key`
    static void RunGameStart(int level, int flag);
    static void SetUmengWin(int levelCode, int result); // 0 lost, 1 won, 2 left
    static void SetLevel(int level);

    // Shop
    static void BuyCoins(int commodity, std::string_view context);
    static std::string GetIapJson();

    // The social network
    static void FacebookLogin();
    static void FacebookLogOut();
    static bool HasLoginFacebook();
    static std::string GetSelfFacebookInfo(); // "id|name", or nothing
    static void FollowUsOnFacebook();
    static bool HasLoginIOS() { return false; }
    static void IOSLogin() {}
    static void IOSLogOut() {}

    // Adverts
    static bool IsRewardedVideoReady(std::string_view placement);
    static void ShowRewardedVideo(std::string_view placement);
    static bool IsAdsRemoved();
    static void ShowInterstitialOnPause();
    static void ShowInterstitialOnSuccess();
    static void ShowInterstitialOnFail();
    static void SetRevenueForAd(double revenue, const std::string& network, const std::string& unit,
                                const std::string& placement);
    static void ShowBanner() {}
    static void HideBanner() {}
    static void RemoveBanner() {}

    // To the server's copy of the player
    static void UploadCount(std::string_view field, int value);
    static void UploadProgress(int level, int collectedStars, int totalStars);
    static void UploadLevelStarCount(int level, int stars, int score);
    static void UploadLifeTime(std::string_view end);

private:
    template <class Result = void, class... Args>
    static Result Call(std::string_view method, const Args&... args);
};
