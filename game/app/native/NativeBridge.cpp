#include "game/app/native/NativeBridge.h"

#include "engine/base/Assets.h"
#include "engine/base/Log.h"
#include "engine/device/Store.h"
#include "game/app/native/AnalyticsSdkManager.h"
#include "game/app/native/SelfMaxSDK.h"
#include "game/app/player/PlayerDataManager.h"

#include <nlohmann/json.hpp>

using nlohmann::json;

// A text where a number was expected, or the reverse, counts as no answer.
template <class Result, class... Args>
Result NativeBridge::Call(std::string_view method, const Args&... args) {
    Plugin* const plugin = Plugin::Get();
    if (!Enabled || !plugin) return Result();
    const Plugin::Value answer = plugin->Call(method, {Plugin::Value(args)...});
    if constexpr (!std::is_void_v<Result>) {
        const Result* const value = std::get_if<Result>(&answer);
        return value ? *value : Result();
    }
}

void NativeBridge::InitSDK() {
    Call("InitSDK");
    AnalyticsSdkManager::GetInstance().Init();
}

void NativeBridge::LoadAds() { Call("LoadAds"); }

std::string NativeBridge::GetUniqueId() {
    Store& store = Store::Get();
    std::string id = store.GetString("UserUniqueID");
    if (id.size() > 5) return id;
    id = Call<std::string>("getUniqueId");
    store.SetString("UserUniqueID", id);
    return id;
}

std::string NativeBridge::GetCountry() {
    std::string country = Call<std::string>("getCountry");
    for (char& letter : country)
        if (letter >= 'A' && letter <= 'Z') letter += 'a' - 'A';
    return country;
}

std::string NativeBridge::GetOnlineParam(std::string_view key) {
    return Call<std::string>("GetOnlineParam", std::string(key));
}

int NativeBridge::GetAbTestConfigType() { return Call<int>("GetAbTestConfigType"); }
void NativeBridge::SetAbTestConfigType(int type) { Call("SetAbTestConfigType", type); }
void NativeBridge::SetAbTestGameMode(std::string_view mode) { Call("SetAbTestGameMode", std::string(mode)); }

void NativeBridge::SetPolicyResult(std::string_view answer) {
    Call("SetPolicyResult", int(answer.find("true") != answer.npos));
}

void NativeBridge::OnExit() { Call("on_Exit"); }
void NativeBridge::OnRate() { Call("on_Rate"); }
void NativeBridge::OnSendMail() { Call("onSendMail"); }

static json ReadAdjustEvents() {
    const auto text = Assets::Read("platform/AdjustEvents.json");
    const json events = text ? json::parse(*text, nullptr, false) : json::object();
    if (!events.is_object()) LogError("platform/AdjustEvents.json has to be one object: role, identifier");
    return events;
}

void NativeBridge::SetAdjustEvent(std::string_view event) {
    static const json identifiers = ReadAdjustEvents();
    const auto found = identifiers.find(event);
    const bool isRole = found != identifiers.end() && found->is_string();
    Call("SetAdjustEvent", isRole ? found->get<std::string>() : std::string(event));
}

void NativeBridge::SetAdjustEventOnce(std::string_view event, std::string_view key) {
    Store& store = Store::Get();
    if (store.GetInt(key) != 0) return;
    store.SetInt(key, 1);
    SetAdjustEvent(event);
}

void NativeBridge::RunGameStart(int level, int flag) {
    Call("RunGameStart", level, flag, int(PlayerDataManager::GetInstance().GetPlayerData().Gold));
}
void NativeBridge::SetUmengWin(int levelCode, int result) { Call("SetUmengWin", levelCode, result); }
void NativeBridge::SetLevel(int level) { Call("SetLevel", level); }

void NativeBridge::BuyCoins(int commodity, std::string_view context) {
    Call("BuyCoins", commodity, std::string(context));
}
std::string NativeBridge::GetIapJson() { return Call<std::string>("getIapJson"); }

void NativeBridge::FacebookLogin() { Call("FacebookLogin"); }
void NativeBridge::FacebookLogOut() { Call("FacebookLogOut"); }
bool NativeBridge::HasLoginFacebook() { return Call<int>("HasLoginFacebook") == 1; }
std::string NativeBridge::GetSelfFacebookInfo() { return Call<std::string>("GetSelfFacebookInfo"); }
void NativeBridge::FollowUsOnFacebook() { Call("followUsOnFacebook"); }

bool NativeBridge::IsRewardedVideoReady(std::string_view placement) {
    return SelfMaxSDK::GetInstance().IsRewardedAdReady(placement);
}
void NativeBridge::ShowRewardedVideo(std::string_view placement) {
    SelfMaxSDK::GetInstance().ShowRewardedAd(placement);
}

bool NativeBridge::IsAdsRemoved() { return PlayerDataManager::GetInstance().GetPlayerData().RemoveAds == 1; }

void NativeBridge::ShowInterstitialOnPause() {
    if (!IsAdsRemoved()) SelfMaxSDK::GetInstance().ShowInterstitial("pause");
}
void NativeBridge::ShowInterstitialOnSuccess() {
    if (!IsAdsRemoved()) SelfMaxSDK::GetInstance().ShowInterstitial("success");
}
void NativeBridge::ShowInterstitialOnFail() {
    if (!IsAdsRemoved()) SelfMaxSDK::GetInstance().ShowInterstitial("fail");
}

void NativeBridge::SetRevenueForAd(double revenue, const std::string& network, const std::string& unit,
                                   const std::string& placement) {
    Call("SetRevenueForAd", revenue, network, unit, placement);
}

static void Upload(const nlohmann::ordered_json& patch) { onRecordChanged(patch.dump()); }

void NativeBridge::UploadCount(std::string_view field, int value) { Upload({{field, value}}); }

void NativeBridge::UploadProgress(int level, int collectedStars, int totalStars) {
    Upload({{"UserProgress", level}, {"StarNumber", collectedStars}, {"StarCount", totalStars}});
}

void NativeBridge::UploadLevelStarCount(int level, int stars, int score) {
    Upload({{"Level_StarCount", {{fmt::format("Level_{:04}", level), fmt::format("{},{},{}", level, stars, score)}}}});
}

void NativeBridge::UploadLifeTime(std::string_view end) { Upload({{"LifeTime", end}}); }
