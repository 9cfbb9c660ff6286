#include "game/levelflow/play/LevelGift.h"

#include "engine/base/Choose.h"
#include "engine/base/Curves.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "game/app/CommonHelper.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/board/GamePlay.h"
#include "game/levelflow/play/GameWindow.h"
#include "game/levelflow/start/BoosterPlacing.h"
#include "game/levelflow/start/StartBoosters.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/videos/VideoCounter.h"

COMPONENT(LevelGift);

void LevelGift::OnStarted() { OnClick(mButtonGift, {this, &LevelGift::OnGiftButton}); }

void LevelGift::HideGiftBox() {
    KillTweens(mGiftObj);
    StopRoutines();
    mGiftObj->SetActive(false);
    mButtonGift->SetActive(false);
}

void LevelGift::ShowGiftBoxFound(int x, int y) {
    NativeBridge::SetAdjustEvent("level_gift_found");
    const Vec2 from = GetObject().FromCanvas(GetCanvasPoint({x, y})), to = mButtonGift->position;
    mGiftObj->scale = {1, 1};
    mGiftObj->position = from;
    mGiftObj->SetActive(true);
    Sequence(mGiftObj)
        .Wait(0.5f)
        .Append(JumpTo(mGiftObj, to, from.y / 2, 1, (to - from).Length() / 1500, Ease::Linear))
        .Then({this, [this] {
                   mButtonGift->SetActive(true);
                   mGiftBox->Play("act_normal");
               }});
}

void LevelGift::OnGiftButton() {
    NativeBridge::SetAdjustEvent("level_gift_tapped");
    GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind::giftBoxInGame_Prop, "gameinggift");
}

void LevelGift::OnAdRewarded() {
    mButtonGift->SetActive(false);
    mGiftBox->Play("act_close");
    OpenGiftBox();
}

Routine LevelGift::OpenGiftBox() {
    GameWindow::GetInstance()->BlockInputFor(1);
    co_await Seconds(0.3f);
    mGiftObj->SetActive(false);
    GameWindow::GetInstance()->PlayCollectEffect(GetObject(), mButtonGift->position);
    SendBooster();
}

void LevelGift::SendBooster() {
    GamePlay& game = *GamePlay::GetInstance();
    const std::vector<ItemData*> cubes = game.GetElementsOfKind(EItemType::cube, false, false, false);
    if (cubes.empty()) return;
    const ItemData* const cube = ChooseFrom(cubes, game.GetRandom());
    const EColorType color = game.ChooseDropColor();
    const PrizeType booster = ChooseFrom(StartBoosterKinds, game.GetRandom());

    mBoosterIcon->picture = CommonHelper::GetBoosterIconName(booster);
    mBooster->SetActive(true);
    const Vec2 from = mButtonGift->position, to = GetObject().FromCanvas(GetCanvasPoint({cube->mX, cube->mY}));
    const Vec2 control{Lerp(from.x, to.x, 0.75f), to.y + 50};
    AudioManager::PlaySound("qv_sound_button_clicked");
    ::Animate(GetWorld(), mBooster, 0.75f, Ease::Linear, [=, this](float part) {
        mBooster->position = BezierCurve::GetQuadraticPoint(part, from, control, to);
    }).Then({this, [=, this, &game, kind = GetStartBoosterPiece(booster), level = game.GetLevelRun()] {
                 CallLater(0.1f, {this, [this] { mBooster->SetActive(false); }});
                 if (game.GetLevelRun() != level) return;
                 game.ReplaceCellContent(cube->mX, cube->mY, kind, color, true, true);
                 AudioManager::PlaySound("qv_sound_create");
             }});
}

static const Handler findingGift(findGift, [](int x, int y) {
    if (!GiftBoxInGame::CanShow()) return false;
    GiftBoxInGame::MarkShown();
    if (LevelGift* const gift = LevelGift::GetInstance()) gift->ShowGiftBoxFound(x, y);
    return true;
});
static const Handler showingGift(isGiftShown, &LevelGift::IsGiftShown);
