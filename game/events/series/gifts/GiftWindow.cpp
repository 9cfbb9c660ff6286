// The order in which the boxes open, and what is offered between.
#include "game/events/series/gifts/GiftWindow.h"

#include "engine/Tween.h"
#include "game/app/AudioManager.h"
#include "game/app/PanelHelper.h"
#include "game/app/PointerListener.h"
#include "game/app/ShowRewards.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/NativeBridge.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"

#include <list>

static const ComponentType<GiftWindow> type("GiftWindow");
static constexpr char placement[] = "smasheggs";

void GiftWindow::OnCreated() {
    for (std::size_t i = 0; i < mEggObjectList.size(); ++i)
        OnClick(&mEggObjectList[i]->GetObject(), {this, [this, i] {
                                                      if (std::exchange(mTakesTaps, false)) OpenFirst(i);
                                                  }});
    OnClick(mButtonAds, {this, [this] {
                             NativeBridge::SetAdjustEvent("daily_gift_video_clicked");
                             GameInterfaceManager& platform = GameInterfaceManager::GetInstance();
                             platform.SetVideoRewardKind(GetVideoKind());
                             platform.PlayVideo(placement);
                         }});
    OnClick(mButtonNoThanks, {this, &GiftWindow::OnClose});
    OnClick(mButtonClaim, {this, &GiftWindow::OnClose});
}

VideoRewardKind GiftWindow::GetVideoKind() const { return VideoRewardKind(*mVideoKind); }

void GiftWindow::OnShown() {
    mCoins = 0;
    mTakesTaps = false;
    mUI->SetActive(true);
    mText_1->GetObject().SetActive(true);
    for (Object* later : {&mText_2->GetObject(), mButtonAds.Get(), mButtonNoThanks.Get(), mButtonClaim.Get()})
        later->SetActive(false);
    for (Image* prize : mElementList) prize->GetObject().SetActive(false);
    for (Animator* egg : mEggObjectList) egg->GetObject().SetActive(false);
    mBG->color.a = 0;
    FadeTo(mBG, 0.8f, 0.3f);
    DropEggs();
}

Routine GiftWindow::DropEggs() {
    co_await NextTick;
    for (std::size_t i = 0; i < mEggObjectList.size(); ++i) {
        Animator* const egg = mEggObjectList[i];
        egg->GetObject().SetActive(true);
        egg->Clear();
        egg->Play("drop");
        co_await Seconds(0.2f);
        AudioManager::PlaySound("qv_sound_boxDropDown");
    }
    mTakesTaps = true;
}

Routine GiftWindow::OpenFirst(std::size_t egg) {
    NativeBridge::SetAdjustEvent("daily_gift_opened");
    mOpened = egg;
    mEggObjectList[egg]->Play("open");
    co_await Seconds(0.3f);
    if (GiftManager* const manager = FindEvent<GiftManager>(*mManager))
        for (const Prize& prize : manager->ClaimPrizes()) Reveal(egg, prize);
    co_await Seconds(0.4f);
    mText_1->GetObject().SetActive(false);
    Offer();
}

void GiftWindow::Offer() {
    const bool hasVideo = NativeBridge::IsRewardedVideoReady(placement) &&
                          !FeatureAndStrategyManager::IsActive(StrategyId::no_ads_double);
    if (hasVideo) NativeBridge::SetAdjustEvent("daily_gift_video_offered");
    for (Object* part : {mButtonAds.Get(), mButtonNoThanks.Get(), &mText_2->GetObject()}) part->SetActive(hasVideo);
    mButtonClaim->SetActive(!hasVideo);
}

void GiftWindow::OnAdRewarded() {
    for (Object* part : {mButtonAds.Get(), mButtonNoThanks.Get(), &mText_2->GetObject()}) part->SetActive(false);
    OpenOthers();
}

Routine GiftWindow::OpenOthers() {
    GiftManager* const manager = FindEvent<GiftManager>(*mManager);
    const std::vector<Prize> prizes = manager ? manager->ClaimPrizes() : std::vector<Prize>();
    std::size_t next = 0;
    for (std::size_t i = 0; i < mEggObjectList.size(); ++i) {
        if (i == mOpened) continue;
        mEggObjectList[i]->Play("open");
        co_await Seconds(0.3f);
        if (next < prizes.size()) Reveal(i, prizes[next++]);
        co_await Seconds(0.4f);
    }
    mButtonClaim->SetActive(true);
}

void GiftWindow::Reveal(std::size_t egg, const Prize& prize) {
    AudioManager::PlaySound("qv_sound_create");
    mCoins += prize.Coins;
    const std::vector<RewardItem> lines = ListPrize(prize);
    if (lines.empty()) return;
    Image* const element = mElementList[egg];
    element->picture = lines[0].IconName;
    element->GetObject().GetAll<Text>()[0]->text = "*" + lines[0].CountText;
    element->GetObject().SetActive(true);
    element->GetObject().scale = {0.2f, 0.2f};
    ScaleTo(&element->GetObject(), 1, 0.3f, Ease::OutBack);
}

void GiftWindow::OnClose() {
    const Vec2 from = mElementList[mOpened]->GetObject().ToCanvas();
    mUI->SetActive(false);
    FadeTo(mBG, 0, 0.3f).Then({this, [this, from] {
                                   GetObject().SetActive(false);
                                   const Callback<> closed = std::exchange(mOnClosed, {});
                                   if (mCoins > 0) FlyCoins(from, mCoins / 5, closed);
                                   else closed();
                               }});
}

// A video that ends when its window is gone still gives what it was watched for.
static void Reward(const std::string& window, const std::string& manager) {
    if (PanelHelper::IsShown(window))
        return PanelHelper::GetInstance()->GetWindow(window)->Get<GiftWindow>()->OnAdRewarded();
    Prize all;
    if (GiftManager* const gifts = FindEvent<GiftManager>(manager))
        for (const Prize& prize : gifts->ClaimPrizes()) all += prize;
    if (!all.IsEmpty()) ShowRewards(ListPrize(all));
}

struct Rewards {
    std::list<Entry> entries;
    Rewards() {
        const std::pair<std::string, std::string> windows[] = {{"MotherDayGiftWindow", "MotherDayGiftManager"},
                                                               {"FatherDayGiftWindow", "FatherDayGiftManager"},
                                                               {"EasterEggWindow", "EasterEggManager"},
                                                               {"ThanksgivingGiftWindow", "ThanksgivingGiftManager"}};
        for (const auto& [window, manager] : windows)
            entries.emplace_back(window + ".OnAdRewarded",
                                 std::function([window = window, manager = manager] { Reward(window, manager); }));
    }
};
static const Rewards rewards;
