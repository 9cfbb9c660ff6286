#include "game/platform/local/LocalPlugin.h"

#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/device/Store.h"
#include "game/app/Stored.h"
#include "game/app/dialogs/OurPage.h"
#include "game/platform/GameInterfaceManager.h"

#include <nlohmann/json.hpp>

#include <random>

using nlohmann::json;

// Purchases that were paid for and haven't arrived in the game, which may have been killed in between.
static Stored<stored::Numbers> paid("LocalPlugin_Paid");

static constexpr const char* loggedInKey = "LocalPlugin_IsLoggedIn";

static std::string Describe(const std::vector<Plugin::Value>& values) {
    std::string text;
    for (const Plugin::Value& value : values)
        text += std::visit([](const auto& plain) { return fmt::format(" {}", plain); }, value);
    return text;
}

static std::string MakeDeviceId() {
    std::random_device device;
    return fmt::format("{:08x}{:08x}{:08x}{:08x}", device(), device(), device(), device());
}

LocalPlugin::LocalPlugin(const LocalWorld& world, const json& settings)
    : mWorld(world), mSettings(std::make_unique<const json>(settings)) {}

LocalPlugin::~LocalPlugin() = default;

Plugin::Value LocalPlugin::Call(std::string_view method, const std::vector<Value>& args) {
    if (method == "getUniqueId") {
        const std::string id = GetSetting({"deviceId"});
        return id.empty() ? MakeDeviceId() : id;
    }
    if (method == "getCountry") return GetSetting({"country"});
    if (method == "GetOnlineParam") return GetSetting({"parameters", std::get<std::string>(args.at(0))});
    if (method == "GetAbTestConfigType") return ParseInt(GetSetting({"configType"})).value_or(0);
    if (method == "getIapJson") return GetSetting({"products"});
    if (method == "HasLoginFacebook") return int(!GetSocialUser().empty());
    if (method == "GetSelfFacebookInfo") return GetSocialUser();

    LogInfo("platform: {}{}", method, Describe(args));
    if (method == "InitSDK")
        for (const int commodity : paid.Get()) Deliver(commodity);
    else if (method == "BuyCoins") Buy(std::get<int>(args.at(0)));
    else if (method == "FacebookLogin") LogIn();
    else if (method == "FacebookLogOut") LogOut();
    else if (method == "followUsOnFacebook") Send("FaceBookPrize_CallBack", "");
    else if (method == "onSendMail") OpenOurPage("contact_page");
    else if (method == "on_Rate") OpenOurPage("store_page");
    else if (method == "on_Exit") mWorld.answers.exit();
    return 0;
}

// Settings that are tables may be written as such: the game gets them as texts.
std::string LocalPlugin::GetSetting(std::initializer_list<std::string> path) const {
    const json* value = mSettings.get();
    for (const std::string& name : path) {
        const auto found = value->find(name);
        if (found == value->end()) return "";
        value = &*found;
    }
    if (value->is_string()) return value->get<std::string>();
    return value->empty() ? "" : value->dump();
}

std::string LocalPlugin::GetSocialUser() const {
    if (Store::Get().GetInt(loggedInKey) == 0) return "";
    const std::string user = GetSetting({"socialUser", "id"}) + "|" + GetSetting({"socialUser", "name"});
    return Store::Get().GetString(UserKey, user);
}

void LocalPlugin::LogIn() {
    const bool hasUser = Store::Get().Has(UserKey) || !GetSetting({"socialUser", "id"}).empty();
    Store::Get().SetInt(loggedInKey, hasUser);
    Send("UserLogInSuccess", hasUser ? "true" : "false");
}

void LocalPlugin::LogOut() { Store::Get().Delete(loggedInKey); }

void LocalPlugin::Buy(int commodity) {
    mWorld.Choose(mWorld.answers.purchase, "LocalPurchasePanel", [this, commodity](LocalChoice choice) {
        if (choice == LocalChoice::yes) {
            paid.Add(commodity);
            Store::Get().SavePurchase();
            Deliver(commodity);
        } else if (choice == LocalChoice::no) Send("BuyCoinsCancel", "");
        else Send("BuyCoinsError", "");
    });
}

// The purchase is forgotten in the same tick in which the game saves the goods, or that it owes them. So both are kept,
// or neither.
void LocalPlugin::Deliver(int commodity) {
    mWorld.Answer([this, commodity] {
        stored::Numbers left = paid;
        if (const auto found = std::ranges::find(left, commodity); found != left.end()) left.erase(found);
        paid = left;
        GameInterfaceManager::GetInstance().Receive("BuyCoinsOk_CallBack", std::to_string(commodity));
    });
}

void LocalPlugin::Send(std::string method, std::string text) const {
    mWorld.Answer([=] { GameInterfaceManager::GetInstance().Receive(method, text); });
}
