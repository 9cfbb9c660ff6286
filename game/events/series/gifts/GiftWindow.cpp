#include "game/events/series/gifts/GiftWindow.h"

#include "engine/picture/Group.h"
#include "engine/scene/Tween.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/WindowMotion.h"
#include "game/events/series/gifts/GiftManager.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/shop/rewards/ShowRewards.h"

COMPONENT(GiftWindow);
static constexpr char placement[] = "smasheggs";
static Stored<std::string> watchedFor("GiftWindow_WatchedFor"); // the event's manager

GiftManager& GiftWindow::Manager() const { return *FindEvent<GiftManager>(*mManager); }

void GiftWindow::OnCreated() {
    for (std::size_t i = 0; i < mEggObjectList.size(); ++i)
        OnClick(&mEggObjectList[i]->GetObject(), {this, [this, i] { OpenFirst(i); }});
    OnClick(mButtonAds, {this, &GiftWindow::OnVideoClicked});
    OnClick(mButtonNoThanks, {this, &GiftWindow::OnClose});
    OnClick(mButtonClaim, {this, &GiftWindow::OnClose});
}

void GiftWindow::OnShown() {
    mCoins = 0;
    mUI->SetActive(true);
    mText_1->SetActive(true);
    mButtonClaim->SetActive(false);
    ShowOffer(false);
    for (MultiItemGetElement* prize : mElementList) prize->GetObject().SetActive(false);
    for (Animator* egg : mEggObjectList) {
        egg->GetObject().SetActive(!*mDrops);
        egg->Clear();
        if (!*mDrops) egg->Play("wait");
    }
    mBG->color.a = 0;
    FadeTo(mBG, 0.8f, 0.3f);
    mUI->Get<Group>()->alpha = 0;
    FadeTo(mUI->Get<Group>(), 1, 0.3f);
    TakeTaps(!*mDrops);
    if (*mDrops) DropEggs();
}

void GiftWindow::TakeTaps(bool areTaken) {
    for (Animator* egg : mEggObjectList) egg->GetObject().catchesTaps = areTaken;
}

Routine GiftWindow::DropEggs() {
    co_await NextTick;
    for (Animator* const egg : mEggObjectList) {
        egg->GetObject().SetActive(true);
        egg->Play("Appear");
        egg->Queue("wait");
        co_await Seconds(0.2f);
        AudioManager::PlaySound("qv_sound_boxDropDown");
    }
    TakeTaps(true);
}

Routine GiftWindow::OpenFirst(std::size_t egg) {
    TakeTaps(false);
    NativeBridge::SetAdjustEvent(*mMilestone + "_opened");
    mOpened = egg;
    PlayOpening(egg);
    co_await Seconds(*mOpeningTime);
    for (const Prize& prize : Manager().ClaimPrizes()) Reveal(egg, prize);
    co_await Seconds(0.4f);
    mText_1->SetActive(false);
    const bool hasVideo = HasVideo();
    if (hasVideo) NativeBridge::SetAdjustEvent(*mMilestone + "_video_offered");
    ShowOffer(hasVideo);
    if (hasVideo) co_return;
    for (std::size_t i = 0; i < mEggObjectList.size(); ++i)
        if (i != mOpened) mEggObjectList[i]->Clear(); // they no longer invite the player
    CommonHelper::PopIn(mButtonClaim);
}

bool GiftWindow::HasVideo() const {
    const bool isSpared = *mSparesFromVideos && FeatureAndStrategyManager::IsActive(StrategyId::no_ads_double);
    return !isSpared && NativeBridge::IsRewardedVideoReady(placement);
}

void GiftWindow::ShowOffer(bool isShown) {
    for (Object* part : {mText_2.Get(), mButtonAds.Get(), mButtonNoThanks.Get()})
        if (isShown) CommonHelper::PopIn(part);
        else part->SetActive(false);
}

void GiftWindow::OnVideoClicked() {
    NativeBridge::SetAdjustEvent(*mMilestone + "_video_clicked");
    sWindow = this;
    watchedFor = *mManager;
    GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind(*mVideoKind), placement);
}

// The player has watched the video, so he gets the gifts even when the window is gone.
void GiftWindow::OnAdRewarded() {
    if (sWindow && sWindow->mButtonAds->IsShown()) {
        sWindow->ShowOffer(false);
        sWindow->OpenOthers();
    } else if (GiftManager* const gifts = FindEvent<GiftManager>(watchedFor.Get())) {
        Prize all;
        for (const Prize& prize : gifts->ClaimPrizes()) all += prize;
        if (!all.IsEmpty()) ShowRewards(ListPrize(all));
    }
}

Routine GiftWindow::OpenOthers() {
    const std::vector<Prize> prizes = Manager().ClaimPrizes();
    std::size_t next = 0;
    for (std::size_t i = 0; i < mEggObjectList.size(); ++i) {
        if (i == mOpened) continue;
        PlayOpening(i);
        co_await Seconds(*mOpeningTime);
        if (next < prizes.size()) Reveal(i, prizes[next++]);
        co_await Seconds(0.4f);
    }
    CommonHelper::PopIn(mButtonClaim);
}

void GiftWindow::PlayOpening(std::size_t egg) {
    Object& opened = mEggObjectList[egg]->GetObject();
    opened.SetIndex(int(opened.GetParent()->GetChildren().size()) - 1); // what flies off lies before the others
    mEggObjectList[egg]->Play("Open");
}

static void RiseFromBox(Object* prize) {
    constexpr float place = 20, depth = 90;
    prize->position.y = place - depth;
    prize->scale = {0.5f, 0.5f};
    Sequence(prize).Append(MoveYTo(prize, place, 0.2f, Ease::OutSine)).Append(ScaleTo(prize, 1, 0.2f, Ease::OutBack));
}

void GiftWindow::Reveal(std::size_t egg, const Prize& prize) {
    AudioManager::PlaySound(*mOpeningSound);
    mCoins += prize.Coins;
    Object* const shown = &mElementList[egg]->GetObject();
    shown->SetActive(true);
    mElementList[egg]->SetData(ListPrize(prize).front(), 0);
    if (*mDrops) RiseFromBox(shown);
}

void GiftWindow::OnClose() {
    const Vec2 from = mElementList[mOpened]->GetObject().ToCanvas();
    const Callback<> done{this, [this, from] {
                              GetObject().SetActive(false);
                              const Callback<> closed = std::exchange(mOnClosed, {});
                              if (mCoins > 0) FlyCoins(from, mCoins / 5, closed);
                              else closed();
                          }};
    CommonHelper::PopOutWindow(mUI, &mBG->GetObject(), done, 0.3f);
}
