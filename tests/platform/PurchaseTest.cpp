// From a tap on "buy" to the goods: whoever pays gets them, once, and whatever windows are still there.
#include "engine/scene/Template.h"
#include "game/app/Only.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/PurchaseContext.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/shop/PurchaseGrant.h"
#include "game/shop/packs/CommodityManager.h"
#include "tests/app/AppTest.h"
#include "tests/platform/RecordingPlugin.h"

namespace {

constexpr CommodityPack pack{
    .CommodityId = 7, .RandomPosRocket = 1, .HammerNum = 2, .Coins = 350, .InfiniteLifeHours = 48, .IsBest = true};

class PurchaseTest : public AppTest {
protected:
    void Buy(int commodity) {
        GameInterfaceManager::GetInstance().BuyCommodity(commodity);
        Run(0.1f);
    }

    int told = 0; // how often its seller heard of it
    const Handler<SoldPack(int)> seller{
        findPack, [this](int commodity) {
            return commodity == pack.CommodityId ? SoldPack{&pack, [this] { ++told; }} : SoldPack();
        }};
};

} // namespace

TEST_F(PurchaseTest, GivesAllThatIsInThePack) {
    player.Live = 2;
    Buy(7);
    LoadManagers();
    EXPECT_EQ(player.Gold, 450);
    EXPECT_EQ(player.HammerNum, 3);
    EXPECT_EQ(player.RandomPosRocket, 2);
    EXPECT_EQ(player.Live, 5);
    EXPECT_EQ(players.GetInfiniteLifeEndTime(), noon.AddDays(2));
    EXPECT_EQ(player.HasBuyFirstPackInShop, 1);
    EXPECT_EQ(player.UserTotalCash, 1.99f);
    EXPECT_EQ(told, 1);
}

TEST_F(PurchaseTest, GivesNothingWithoutPayment) {
    for (const LocalChoice choice : {LocalChoice::no, LocalChoice::fail}) {
        answers.purchase = choice;
        Buy(7);
    }
    for (const char* text : {"", "pack", "64", "-1"})
        GameInterfaceManager::GetInstance().Receive("BuyCoinsOk_CallBack", text);
    EXPECT_EQ(player.Gold, 100);
    EXPECT_EQ(player.UserTotalCash, 0);
}

TEST_F(PurchaseTest, WhateverTheStoreAnswersThePlayerCanGoOn) {
    Template::LoadAll("game");
    world.GetRoot().AddChild("windows").Add<PanelHelper>();
    const std::pair<const char*, const char*> answers[] = {{"BuyCoinsOk_CallBack", "7"},
                                                           {"BuyCoinsOk_CallBack", ""},
                                                           {"RestoreBuyOk", ""},
                                                           {"BuyCoinsCancel", ""},
                                                           {"BuyCoinsError", "no"}};
    for (const auto& [method, text] : answers) {
        PanelHelper::Open("BuyBlockWindow");
        ASSERT_TRUE(PanelHelper::IsShown("BuyBlockWindow"));
        GameInterfaceManager::GetInstance().Receive(method, text);
        EXPECT_FALSE(PanelHelper::IsShown("BuyBlockWindow")) << method << text;
    }
    this->answers.delay = 3600;
    Buy(7);
    Run(29);
    EXPECT_TRUE(PanelHelper::IsShown("BuyBlockWindow"));
    Run(1);
    EXPECT_FALSE(PanelHelper::IsShown("BuyBlockWindow")) << "nor if it never answers";
}

TEST_F(PurchaseTest, BooksMovesAlsoWhenTheirWindowHasGone) {
    Buy(33);
    EXPECT_EQ(player.UserTotalCash, 0.99f);
}

TEST_F(PurchaseTest, ReportsTheFirstFivePurchasesByNumber) {
    RecordingPlugin plugin;
    for (int i = 1; i <= 6; ++i) {
        PurchaseGrant::Grant(7);
        std::vector<std::string> expected{"SetAdjustEvent commodity_7"};
        if (i <= 5) expected.push_back(fmt::format("SetAdjustEvent purchase_{}", i));
        expected.push_back("SetAdjustEvent purchase");
        std::vector<std::string> calls = plugin.TakeCalls();
        std::erase_if(calls, [](const std::string& call) {
            return call.find("purchase") == call.npos && call.find("commodity") == call.npos;
        });
        EXPECT_EQ(calls, expected);
    }
}

TEST_F(PurchaseTest, ShowsTheGoodsInPlaceOfTheWindowThatSoldThem) {
    const std::vector<RewardItem> goods = PurchaseGrant::ListGoods(pack);
    ASSERT_EQ(goods.size(), 4u);
    EXPECT_EQ(goods[1].PrizeType, PrizeType::prop_hammer);
    EXPECT_EQ(goods[1].CountText, "2");
    EXPECT_EQ(goods[3].CountText, "2D");

    Template::LoadAll("game");
    world.GetRoot().AddChild("windows").Add<PanelHelper>();
    PurchaseGrant::ShowPurchasedItems({});
    EXPECT_FALSE(PanelHelper::IsShown("MultiItemGetWindow")) << "no adverts are no goods";
    for (const char* const seller : {"GiftPackageWindow", "HallowPackWindow", "RelivePackWindow", "HardPackWindow"}) {
        PanelHelper::Open(seller);
        ASSERT_TRUE(PanelHelper::IsShown(seller));
        PurchaseGrant::ShowPurchasedItems(pack);
        EXPECT_FALSE(PanelHelper::IsShown(seller));
        EXPECT_TRUE(PanelHelper::IsShown("MultiItemGetWindow")) << seller;
        PanelHelper::Close("MultiItemGetWindow");
    }
}

TEST_F(PurchaseTest, TellsTheStoreWhoBuys) {
    auto& strategies = world.GetRoot().AddChild("strategies").Add<FeatureAndStrategyManager>();
    for (int won = 0; won < 3; ++won) strategies.AddPassLevel();
    PurchaseContext& context = PurchaseContext::GetInstance();
    LevelInfo level;
    level.mIndex = 57;
    level.mFailCount = 6;
    CurrentLevel::mLevelInfo = &level;
    Reach(57);

    LevelManager::SetToScene(SceneType::level_Main);
    EXPECT_EQ(context.BuildContext(), "0,57,100,5,1,1,0,0,3,0,0,L");
    LevelManager::SetToScene(SceneType::level_GamePlay);
    players.AddInfiniteLifeHours(1);
    context.SetSourceTag("G0");
    EXPECT_EQ(context.BuildContext(), "0,58,100,99,1,1,0,0,3,0,6,G0");
    context.SetSourceTag("");
    CurrentLevel::mLevelInfo = nullptr;
}

TEST(EarlyAnswers, WaitUntilThePlayersRecordIsLoaded) {
    Store::Get().OpenInMemory();
    Store::Get().SetInt("pimMap_KeyGold", 5000);
    GameInterfaceManager::GetInstance().Receive("BuyCoinsOk_CallBack", "33");
    PlayerDataManager::GetInstance().Save();
    EXPECT_EQ(Store::Get().GetInt("pimMap_KeyGold"), 5000);
    ForgetManagers(); // the game is closed before it has started
    PlayerDataManager::GetInstance().Load();
    CommodityManager::GetInstance().Init();
    for (int start = 0; start < 2; ++start) GameInterfaceManager::GetInstance().TakeWaitingAnswers();
    EXPECT_GT(Store::Get().GetInt("pimMap_KeyGold"), 5000); // without a level, more moves become coins
    EXPECT_EQ(Store::Get().GetFloat("pimMap_KeyUserTotalCash"), 0.99f);
}
