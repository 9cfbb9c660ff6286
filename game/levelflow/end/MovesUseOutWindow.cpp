// Each further offer in the same level costs more and brings more.
#include "game/levelflow/end/MovesUseOutWindow.h"

#include "game/app/levels/CurrentLevel.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/store/Commodities.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/board/records/MascotMood.h"
#include "game/levelflow/end/AddMoves.h"
#include "game/levelflow/end/ContinueBoosterDrop.h"
#include "game/levelflow/end/ReliveAdManager.h"
#include "game/levelflow/play/GameWindow.h"
#include "game/levelflow/play/Mascot.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/shop/OpenShop.h"
#include "game/shop/PurchaseGrant.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/offers/PackWindow.h"
#include "game/shop/packs/CommodityManager.h"
#include "game/shop/rewards/ShowRewards.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(MovesUseOutWindow);
static const Handler buyingMoves(onMovesBought, &MovesUseOutWindow::OnMovesPurchased);

static constexpr const char* ReviveVideo = "revive";
static constexpr float besideScreen = 1200, maskAlpha = 0.8f;

struct MovesOffer {
    const char* text;
    int rockets, bombs, colorBalls;
};
static constexpr MovesOffer offers[] = {{"{Add5}", 0, 0, 0},
                                        {"{Add5AndRocket}", 1, 0, 0},
                                        {"{Add5AndRocketBomb}", 1, 1, 0},
                                        {"{Add5AndBoosters}", 1, 1, 1}};

static int GetOfferCount() { return std::max(GameStatus::sCurrent.mMovesOutOfferCount, 1); }
static int GetOfferIndex() { return std::min(GetOfferCount(), int(std::size(offers))) - 1; }
static int GetPrice() { return MovesUseOutWindow::Price * GetOfferCount(); }
static PlayerData& GetPlayer() { return PlayerDataManager::GetInstance().GetPlayerData(); }

void MovesUseOutWindow::OnCreated() {
    sInstance = this;
    OnClick(mButtonBuy, {this, &MovesUseOutWindow::OnBuyClick});
    OnClick(mButtonCash, {this, &MovesUseOutWindow::OnCashClick});
    OnClick(mButtonFreeGet, {this, &MovesUseOutWindow::OnVideoClick});
    for (Object* button : mButtonClose) OnClick(button, {this, &MovesUseOutWindow::OnCloseClick});
    mReliveGiftPack->SetCallback({this, &MovesUseOutWindow::MakeRoomForPack});
    PlayerDataManager::GetInstance().onBought.Add({mLosses.Get(), &LossesWidget::Refresh}); // it may have been lives
    mTextMoves->text = fmt::format("+{}", Moves);
    PointerListener::Get(mButtonSeeTheBoard, false); // it is as large as the screen
    OnClick(mButtonSeeTheBoard, {this, &MovesUseOutWindow::OnSeeBoardClick});
}

// The tools give their place to the hint below the offer.
static void ShowTools(bool isShown) {
    if (GameWindow* const display = GameWindow::GetInstance()) display->ShowTools(isShown);
}

void MovesUseOutWindow::OnShown() {
    NativeBridge::SetAdjustEvent("moves_offer_shown");
    mIsOpen = true;
    mIsTurning = false;
    ShowTools(false);
    mMask->color.a = maskAlpha;
    HideBoardHints();
    Refresh();
    mUI->SetActive(true);
    mUI->scale = {1, 1};
    mUI->position = {besideScreen, 0};
    AudioManager::PlaySound("qv_dialogin");
    MoveXTo(mUI, 0, 1, {Ease::OutBack, 1}).Then({this, [this] {
                                                     mButtonSeeTheBoard->SetActive(true);
                                                     ShowBoardHint();
                                                 }});
}

void MovesUseOutWindow::HideBoardHints() {
    for (Object* hint : {mButtonSeeTheBoard.Get(), mTextSeeTheBoard.Get(), mTextClickToBack.Get()})
        hint->SetActive(false);
}

// Shows the hint that the board can be looked at, unless the bundle lies there.
void MovesUseOutWindow::ShowBoardHint() {
    mTextSeeTheBoard->SetActive(mButtonSeeTheBoard->IsActive() && !mReliveGiftPack->GetObject().IsActive());
}

static bool IsVideoOffered() {
    const bool isPaying = !PlayerDataManager::GetInstance().IsNonPayingUser();
    return ReliveAdManager::GetInstance().IsCountryEnabled() && AddMoves::GetInstance().CanWatchVideo(isPaying) &&
           NativeBridge::IsRewardedVideoReady(ReviveVideo) && GetOfferCount() < 2;
}

void MovesUseOutWindow::Refresh() {
    AddMoves::GetInstance().ResetIfNewDay();
    const bool hasVideo = IsVideoOffered();
    mButtonFreeGet->SetActive(hasVideo);
    if (hasVideo) NativeBridge::SetAdjustEvent("moves_video_offered");
    mButtonCash->SetActive(!hasVideo && GetPlayer().Gold < GetPrice() && GetOfferCount() <= 1);
    Label::On(mButtonCash).text = CommodityManager::GetInstance().GetPriceText(Commodities::FiveMoves);
    mText_Price->text = std::to_string(GetPrice());

    mNormal->SetActive(true);
    mPushLvObj->SetActive(false);
    for (int i = 0; i < int(mPrizeList.size()); ++i) mPrizeList[std::size_t(i)]->SetActive(i == GetOfferIndex());
    mText_1->Show(offers[GetOfferIndex()].text);
    mLosses->Refresh();
    GiftPackage& bundles = GiftPackage::GetInstance();
    bundles.ResetDailyCounters(1);
    mReliveGiftPack->GetObject().SetActive(bundles.GetRemainingSeconds() > 0 && GetPlayer().Gold < GetPrice());
    MakeRoomForPack();
}

// The bundle lies below the offer, until it is bought. Whatever else is bought meanwhile, the offer stays as it is.
void MovesUseOutWindow::MakeRoomForPack() {
    MoveYTo(mUI, mReliveGiftPack->GetObject().IsActive() ? 70 : 0, GetObject().IsShown() ? 0.2f : 0);
}

// The fox forgets that the moves had run out. After a purchase in the store he doesn't.
static void CheerFoxUp() {
    if (Mascot* const fox = Mascot::GetInstance()) {
        fox->ResetMascotMood();
        fox->RaiseMascotMood(MascotMood::idle);
    }
}

void MovesUseOutWindow::OnBuyClick() {
    if (!mIsOpen) return;
    NativeBridge::SetAdjustEvent("moves_buy_clicked");
    const int price = GetPrice();
    if (GetPlayer().Gold < price) return OpenShop("G0");
    NativeBridge::SetAdjustEvent("moves_bought_with_coins");
    GetPlayer().Gold -= price;
    AudioManager::PlaySound("sound_coins_paid");
    PlayerDataManager::GetInstance().SetPlayerData(GetPlayer());
    CheerFoxUp();
    GrantMoves();
}

void MovesUseOutWindow::OnCashClick() {
    if (mIsOpen) GameInterfaceManager::GetInstance().BuyCommodity(Commodities::FiveMoves);
}

// When the game was closed before the store had answered or the advert was over, there is no level for the moves: then
// the player gets the coins that they cost.
void MovesUseOutWindow::OnMovesPurchased() {
    if (sInstance && sInstance->GrantMoves()) return;
    Award({.Coins = Price});
}

void MovesUseOutWindow::OnVideoClick() {
    if (!mIsOpen) return;
    NativeBridge::SetAdjustEvent("moves_video_clicked");
    GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind::watchAdsToAddMoves, ReviveVideo);
}

void MovesUseOutWindow::OnAdRewarded() {
    NativeBridge::SetAdjustEvent("moves_video_rewarded");
    AddMoves::GetInstance().AddVideoCount();
    if (sInstance && sInstance->mIsOpen) CheerFoxUp();
    OnMovesPurchased();
}

// Gives the moves. Play goes on when the window has gone.
bool MovesUseOutWindow::GrantMoves() {
    if (!mIsOpen || !GetObject().IsShown()) return false;
    GamePlay::ChangeMoves(Moves);
    FadeTo(mMask, 0, 1, Ease::InQuad);
    End({this, [this] {
             GetObject().SetActive(false);
             GamePlay::PlayOn();
         }});
    const MovesOffer& offer = offers[GetOfferIndex()];
    ContinueBoosterDrop::Drop(offer.rockets, offer.bombs, offer.colorBalls);
    return true;
}

void MovesUseOutWindow::End(Callback<> then) {
    mIsOpen = false;
    HideBoardHints();
    KillTweens(mUI.Get());
    ScaleTo(mUI, 1, 0.2f); // it may just have come back from a look at the board
    MoveXTo(mUI, -besideScreen, 1, {Ease::InBack, 1}).Then(std::move(then));
}

// When more than a life would be lost, the player first sees what.
void MovesUseOutWindow::OnCloseClick() {
    if (!mIsOpen || mClosing.IsRunning()) return;
    if (!mLosses->IsMoreThanALife() || mPushLvObj->IsActive()) return End({this, &MovesUseOutWindow::OfferRevivePack});
    mClosing = Sequence(this)
                   .Append(MoveXTo(mNormal, besideScreen, 0.5f, Ease::InBack))
                   .Call({this,
                          [this] {
                              mNormal->SetActive(false);
                              mPushLvObj->SetActive(true);
                              mPushLvObj->position.x = besideScreen;
                              for (Object* button : mButtonClose) button->Renew(); // they cost more now
                          }})
                   .Append(MoveXTo(mPushLvObj, 0, 0.5f, Ease::OutBack));
}

// A player who fails a level again and again may be offered a pack first.
void MovesUseOutWindow::OfferRevivePack() {
    const int fails = CurrentLevel::mLevelInfo ? CurrentLevel::mLevelInfo->mFailCount : 0;
    const bool isDue =
        (fails > 0 && fails % 3 == 0) || FeatureAndStrategyManager::IsActive(StrategyId::showGiftPackWhileFail);
    bool isOffered = false;
    if (PackOffer::Relive().CanAutoPop() && isDue) {
        PackOffer::Relive().MarkPopped();
        PanelHelper::Open("RelivePackWindow", [&](Object& window) {
            window.Get<PackWindow>()->SetCallbacks({this, &MovesUseOutWindow::GiveUp},
                                                   {this, &MovesUseOutWindow::ReopenOffer});
            isOffered = true;
        });
    }
    if (!isOffered) GiveUp();
}

void MovesUseOutWindow::ReopenOffer() {
    GetObject().SetActive(false);
    GetObject().SetActive(true);
}

void MovesUseOutWindow::GiveUp() {
    GetObject().SetActive(false);
    PlayerDataManager::GetInstance().blShowAdGameOver = true;
    NativeBridge::ShowInterstitialOnFail();
    GamePlay::GiveUp();
}

void MovesUseOutWindow::OnSeeBoardClick() {
    if (std::exchange(mIsTurning, true)) return;
    const bool reveals = mUI->IsActive();
    if (reveals) {
        mUI->SetActive(false);
        mTextSeeTheBoard->SetActive(false);
    } else {
        mTextClickToBack->SetActive(false);
        mUI->SetActive(true);
        mUI->scale = {0.2f, 0.2f};
        ScaleTo(mUI, 1, 0.3f, Ease::OutBack);
    }
    FadeTo(mMask, reveals ? 0 : maskAlpha, 0.3f).Then({this, [this, reveals] {
                                                           if (reveals) mTextClickToBack->SetActive(mIsOpen);
                                                           else ShowBoardHint();
                                                           mIsTurning = false;
                                                       }});
}

void MovesUseOutWindow::OnHidden() {
    mClosing.Kill();
    KillTweens(mUI.Get());
    KillTweens(mMask.Get());
    mNormal->position.x = mPushLvObj->position.x = 0;
    ShowTools(true);
}
