// Whatever sells or gives something, and however it ends: the goods arrive once, whoever opened the window goes on
// once, and the screen can be tapped again. Every tap is a double tap.
#include "game/app/native/SelfMaxSDK.h"
#include "game/app/windows/BaseWindow.h"
#include "game/daily/gifts/FreeRewardManager.h"
#include "game/shop/TopBarWidget.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/offers/PackWindow.h"
#include "game/shop/piggy/PiggyBankManager.h"
#include "game/shop/videos/VideoGiftWindow.h"
#include "tests/app/WindowTest.h"

namespace {

struct Offer {
    const char *window, *button;
    int coins; // that it brings
};
constexpr Offer offers[] = {
    {"ShopWindow", "USD 1.99", 350},           {"GiftPackageWindow", "USD 1.99", 350},
    {"RelivePackWindow", "USD 1.99", 400},     {"HardPackWindow", "USD 2.99", 500},
    {"FatherDayPackWindow", "USD 1.99", 1000}, {"PiggyBankWindow", "USD 4.99", 600},
    {"GiftBox_Lv_Window", "Open!", 10},        {"GiftBoxInGameToCoinWindow", "Open!", 10},
    {"FreeBoosterWindow", "Let's go!", 0},     {"FreeRewardWindow", "Free", 40},
    {"FaceBookPrizeWindow", "Follow", 0},      {"BuyLiveWindow", "USD 0.99", 0},
};

enum class Ending { closed, taken, cancelled, failed };

class OffersTest : public WindowTest, public testing::WithParamInterface<std::tuple<Offer, Ending>> {
protected:
    OffersTest() {
        Reach(40);
        for (int start = 0; start < 2; ++start) GiftPackage::GetInstance().Init();
        GiftPackage::GetInstance().GetRemainingSeconds();
        PiggyBankManager::GetInstance().TryOpen();
        PiggyBankManager::GetInstance().AddCoins(600);
        FreeRewardManager::GetInstance().ClaimNextReward(); // the next one has coins
        Wait(60);
        SelfMaxSDK::GetInstance().InitSdk();
        player.Live = 2;

        panels.GetObject().SetSize({720, 1280});
        Object& home = world.GetRoot().AddChild("home");
        home.SetSize({200, 200});
        home.catchesTaps = true;
        home.SetIndex(0);
        OnClick(&home, {&home, [this] { ++homeTaps; }});
        Run(1);
    }

    void TapTwice(Vec2 point) {
        for (int tap = 0; tap < 2; ++tap) {
            world.Tap(point);
            Run(0.05f);
        }
        Run(1);
    }
    void Press(const std::string& window, const std::string& label) {
        for (PointerListener* button : Get(window).GetAll<PointerListener>())
            for (const Text* text : button->GetObject().GetAll<Text>())
                if (text->text == label && button->GetObject().IsShown())
                    return TapTwice(button->GetObject().ToCanvas());
        ADD_FAILURE() << window << " has no button called " << label;
    }
    void CloseIfShown(const std::string& window) {
        if (!PanelHelper::IsShown(window)) return;
        for (PointerListener* button : Get(window).GetAll<PointerListener>())
            if (const Image* image = button->GetObject().Get<Image>(); image && image->picture == "button_close")
                return TapTwice(button->GetObject().ToCanvas());
    }

    int homeTaps = 0, ends = 0;
};

} // namespace

TEST_P(OffersTest, GivesOnceAndGoesOnOnce) {
    const auto& [offer, ending] = GetParam();
    const int before = player.Gold;
    answers.purchase = ending == Ending::taken    ? LocalChoice::yes
                       : ending == Ending::failed ? LocalChoice::fail
                                                  : LocalChoice::no;
    answers.video = ending == Ending::taken ? LocalChoice::yes : LocalChoice::no;
    const Callback<> goesOn{&panels, [this] { ++ends; }};
    PanelHelper::Open(offer.window, [&](Object& window) { window.Get<BaseWindow>()->SetOnClosed(goesOn); });
    if (auto* const pack = Get(offer.window).Get<PackWindow>()) pack->SetCallbacks(goesOn, goesOn);
    if (auto* const gift = Get(offer.window).Get<VideoGiftWindow>()) gift->SetCallbacks(goesOn, goesOn);
    Run(1);
    if (ending != Ending::closed) Press(offer.window, offer.button);
    if (PanelHelper::IsShown("PurchaseResultWindow")) Press("PurchaseResultWindow", "Continue");
    for (const char* const popup : {"MultiItemGetWindow", "ItemGetWindow"})
        if (PanelHelper::IsShown(popup)) TapTwice(world.GetRoot().ToCanvas({0, -300}));
    Run(4); // coins fly
    if (PanelHelper::IsShown("ShopWindow")) {
        Object& counters = Get("ShopWindow").GetAll<TopBarWidget>().front()->GetObject();
        EXPECT_EQ(counters.GetAll<Text>().back()->text, std::to_string(player.Gold));
    }
    CloseIfShown(offer.window);

    EXPECT_EQ(player.Gold, before + (ending == Ending::taken ? offer.coins : 0));
    EXPECT_EQ(ends, 1);
    TapTwice(world.GetRoot().ToCanvas());
    EXPECT_EQ(homeTaps, 2);
}

INSTANTIATE_TEST_SUITE_P(All, OffersTest,
                         testing::Combine(testing::ValuesIn(offers),
                                          testing::Values(Ending::closed, Ending::taken, Ending::cancelled,
                                                          Ending::failed)));
