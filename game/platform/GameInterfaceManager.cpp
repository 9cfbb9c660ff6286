#include "game/platform/GameInterfaceManager.h"

#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/device/Store.h"
#include "game/app/InitDataManager.h"
#include "game/app/Only.h"
#include "game/app/Stored.h"
#include "game/app/boot/LoadScene.h"
#include "game/app/dialogs/LogInFailWindow.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/native/SelfMaxSDK.h"
#include "game/app/player/LoginType.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/AccountDeletionManager.h"
#include "game/platform/CloudData.h"
#include "game/platform/CloudSave.h"
#include "game/platform/PurchaseContext.h"
#include "game/platform/PurchaseResultWindow.h"
#include "game/platform/counters/Counters.h"

#include <functional>
#include <map>
#include <utility>

static const Handler keepingReward(onVideoEarned, [] { GameInterfaceManager::GetInstance().KeepVideoReward(); });
static const Handler payingReward(onVideoOver,
                                  [] { GameInterfaceManager::GetInstance().Receive("PlayVideoComplete"); });

GameInterfaceManager& GameInterfaceManager::GetInstance() { return Only<GameInterfaceManager>(); }

// Purchases that arrive before the game can hand them out. The store tells of each only once, and the game may be
// closed before its start is over.
static Stored<stored::Words> boughtEarly("GameInterfaceManager_BoughtEarly");

// Videos that were watched, but whose adverts haven't closed yet: many players end the game on the last picture.
static Stored<stored::Numbers> earnedVideos("GameInterfaceManager_EarnedVideos");

void GameInterfaceManager::LetWait(std::string_view method, const std::string& text) {
    if (method != "BuyCoinsOk_CallBack") return void(mWaitingAnswers.emplace_back(method, text));
    boughtEarly.Add(text);
    Store::Get().SavePurchase();
}

void GameInterfaceManager::TakeWaitingAnswers() {
    const stored::Words bought = boughtEarly;
    if (!bought.empty()) boughtEarly = {};
    for (const std::string& commodity : bought) OnPurchased(commodity);
    for (const auto& [method, text] : std::exchange(mWaitingAnswers, {})) Receive(method, text);
}

void GameInterfaceManager::Receive(std::string_view method, const std::string& text) {
    if (!PlayerDataManager::GetInstance().IsLoaded()) return LetWait(method, text);
    using Answer = std::function<void(GameInterfaceManager&, const std::string&)>;
    using Self = GameInterfaceManager;
    static const auto ignore = [](Self&, const std::string&) {};
    static const std::map<std::string_view, Answer> answers = {
        {"BuyCoinsVerify", ignore},
        {"BuyCoinsOk_CallBack", &Self::OnPurchased},
        {"BuyCoinsOk_IOS_CallBack", ignore},
        {"BuyCoinsCancel", [](Self& self, auto&) { self.OnPurchaseCancelled(); }},
        {"BuyCoinsError", &Self::OnPurchaseFailed},
        {"RestoreBuyOk", [](Self& self, auto&) { self.OnPurchaseRestored(); }},
        {"PlayVideoComplete", [](Self& self, auto&) { self.GrantVideoReward(); }},
        {"FaceBookPrize_CallBack", [](Self&, auto&) { onPageFollowed(); }},
        {"UpdateRankScore", ignore},
        {"UpdateProgress", ignore},
        {"UpdateCoins", &Self::RaiseCoins},
        {"UpdatePropsCount", &Self::RaiseBoosters},
        {"UserLogInSuccess", &Self::OnLoggedIn},
        {"DontEnterFirstLv", [](Self&, auto&) { LoadScene::DontEnterFirstLevel(); }},
        {"ShowSplashAd", ignore},
        {"ShowFullScreenAdSuccess", [](Self& self, auto&) { self.OnSplashAdvert(); }},
        {"ChaPing_Num_Add", [](Self&, auto&) { CountInterstitial(); }},
        {"ShowVideo_Num_Add", [](Self&, const std::string& network) { CountVideo(network); }},
        {"SetCommodityInfo", [](Self&, const std::string& json) { onProductsListed(json); }},
        {"AddUser", [](Self&, auto&) { CloudData::GetInstance().CatchUp(); }}, // or it would replace a newer copy
        {"RefreshProgress", [](Self&, const std::string& record) { CloudSave::RefreshProgress(record); }},
    };
    const auto found = answers.find(method);
    if (found == answers.end()) return LogError("the plug-in called {}, which doesn't exist", method);
    found->second(*this, text);
}

void GameInterfaceManager::PlayVideo(VideoRewardKind kind, std::string_view placement) {
    mVideoRewardKind = kind;
    if (!NativeBridge::IsRewardedVideoReady(placement)) return PanelHelper::Open("NoAdsTipWindow");
    mPlayedVideo = kind;
    NativeBridge::ShowRewardedVideo(placement);
}

void GameInterfaceManager::KeepVideoReward() {
    earnedVideos.Add(int(mPlayedVideo));
    Store::Get().Commit(); // below the advert the game stands still, and no tick ends
}

// Some have a milestone of their own.
static std::string_view GetMilestone(VideoRewardKind kind) {
    using enum VideoRewardKind;
    switch (kind) {
        case freeCoin_ShopUI: return "video_shop_coins";
        case freeCoin_LvUI: return "video_level_list_coins";
        case signInPrizeDouble: return "sign_in_doubled";
        case giftBox_Lv: return "video_level_gift_box";
        case everyDayActivityAds: return "weekday_task_doubled";
        default: return "";
    }
}

void GameInterfaceManager::GrantVideoReward() {
    const VideoRewardKind asked =
        std::exchange(mVideoRewardKind, VideoRewardKind::autoMax); // reported twice, it pays once
    if (earnedVideos.Get().empty()) PayVideo(asked);
    else PayEarnedVideos();
}

void GameInterfaceManager::PayEarnedVideos() {
    const stored::Numbers earned = earnedVideos;
    if (!earned.empty()) earnedVideos = {};
    for (const int kind : earned) PayVideo(VideoRewardKind(kind));
}

void GameInterfaceManager::PayVideo(VideoRewardKind kind) {
    NativeBridge::SetAdjustEvent("video_watched");
    if (const auto milestone = GetMilestone(kind); !milestone.empty()) NativeBridge::SetAdjustEvent(milestone);
    onVideoWatched(kind);
}

void GameInterfaceManager::BuyCommodity(int commodity, const std::string& sourceTag) {
    if (!sourceTag.empty()) PurchaseContext::GetInstance().SetSourceTag(sourceTag);
    if (!NativeBridge::Enabled || !Plugin::Get() || PanelHelper::IsShown("BuyBlockWindow")) return;
    PanelHelper::Open("BuyBlockWindow");
    mPatience = std::make_shared<char>();
    InitDataManager::CallLater(30, mPatience, [] { PanelHelper::Close("BuyBlockWindow"); });
    NativeBridge::BuyCoins(commodity, PurchaseContext::GetInstance().BuildContext());
}

void GameInterfaceManager::OnPurchased(const std::string& commodity) {
    if (const auto index = ParseInt(commodity)) CloudSave::GrantPurchase(*index);
    else LogError("the store sold something, but says '{}' instead of what", commodity);
    PanelHelper::Close("BuyBlockWindow");
}

void GameInterfaceManager::OnPurchaseRestored() {
    onPurchased(0);
    PanelHelper::Close("BuyBlockWindow");
}

void GameInterfaceManager::OnPurchaseCancelled() {
    PanelHelper::Close("BuyBlockWindow");
    PanelHelper::Open("PurchaseResultWindow",
                      [](Object& window) { window.Get<PurchaseResultWindow>()->ShowResult(PurchaseResult::cancel); });
}

void GameInterfaceManager::OnPurchaseFailed(const std::string& message) {
    PanelHelper::Close("BuyBlockWindow");
    PanelHelper::Open("PurchaseResultWindow", [&](Object& window) {
        window.Get<PurchaseResultWindow>()->ShowResultWithMessage(PurchaseResult::error, message);
    });
}

// After a logout there is no id: otherwise the phone's next owner would go on in his name.
const std::string& GameInterfaceManager::GetFacebookId() {
    if (mFacebookId.empty() || !NativeBridge::HasLoginFacebook()) RefreshFacebookInfo();
    return mFacebookId;
}

const std::string& GameInterfaceManager::GetFacebookName() {
    if (mFacebookName.empty() || !NativeBridge::HasLoginFacebook()) RefreshFacebookInfo();
    return mFacebookName;
}

void GameInterfaceManager::RefreshFacebookInfo() {
    mFacebookId = mFacebookName = "";
    const std::string info = NativeBridge::GetSelfFacebookInfo();
    const std::vector<std::string_view> parts = Split(info, '|');
    if (parts[0].empty()) return;
    mFacebookId = parts[0];
    if (parts.size() > 1) mFacebookName = parts[1];
    AccountDeletionManager::GetInstance().SetUserId(mFacebookId);
}

void GameInterfaceManager::OnLoggedIn(const std::string& answer) {
    RefreshFacebookInfo();
    CloudData::GetInstance().ReadUser();
    onLogInAnswered();
    if (answer == "false")
        PanelHelper::Open("LogInFailWindow",
                          [](Object& window) { window.Get<LogInFailWindow>()->SetLoginType(LoginType::facebook); });
}

void GameInterfaceManager::RaiseCoins(const std::string& coins) {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    PlayerData& player = players.GetPlayerData();
    if (const auto count = ParseInt(coins); count && *count > player.Gold) {
        player.Gold = *count;
        players.SetPlayerData(player);
    }
}

// Takes six numbers, in braces or not.
void GameInterfaceManager::RaiseBoosters(const std::string& counts) {
    std::string list = counts;
    std::erase_if(list, [](char letter) { return letter == '{' || letter == '}'; });
    std::vector<int> numbers;
    for (const std::string_view part : Split(list, ',')) {
        const auto number = ParseInt(part);
        if (!number) return;
        numbers.push_back(*number);
    }
    if (numbers.size() != 6) return;
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    PlayerData& player = players.GetPlayerData();
    CloudCount* const boosters[] = {&player.RandomPosRocket, &player.RandomPosBomb,  &player.RandomPosBall,
                                    &player.HammerNum,       &player.CrossRocketNum, &player.FerrisWheelNum};
    for (std::size_t i = 0; i < numbers.size(); ++i)
        if (numbers[i] > *boosters[i]) *boosters[i] = numbers[i];
    players.SetPlayerData(player);
}

void GameInterfaceManager::OnSplashAdvert() { NativeBridge::SetAdjustEventOnce("splash_advert", "1_splash_show_act"); }

// When the deletion has failed, the account stays, so that the player can try again.
void GameInterfaceManager::OnAccountDeleted(bool isDone) {
    if (!isDone) return SimpleInfoTipWindow::Open(Localize("{AccountDeletionFailed}").value_or(""));
    PanelHelper::Open("AccountDeletionResultWindow");
    AccountDeletionManager::GetInstance().SetUserId("");
}
