#include "game/levelflow/end/EndRocketWindow.h"

#include "engine/base/Choose.h"
#include "engine/scene/World.h"
#include "game/app/screen/SafeAreaManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/board/GamePlay.h"
#include "game/board/play/effects/ColorBallEffect.h"
#include "game/board/records/EveryDayTaskType.h"
#include "game/board/records/ItemKinds.h"
#include "game/levelflow/end/LevelWin.h"
#include "game/levelflow/play/GameWindow.h"
#include "game/levelflow/start/BoosterPlacing.h"

COMPONENT(EndRocketWindow);

static int CountMovesLeft() { return GamePlay::mGameStatus.mMoveLimit - GamePlay::mGameStatus.mMovesUsed; }

static bool IsBoardQuiet() {
    const GameStatus& status = GamePlay::mGameStatus;
    return status.mInputLockCount <= 0 && status.mBusyCount <= 0 && GamePlay::GetInstance()->IsBoardIdle();
}

static std::vector<ItemData*> GetBoosters() {
    std::vector<ItemData*> all;
    for (const EItemType kind : {EItemType::rocket, EItemType::bomb, EItemType::colorBall})
        for (ItemData* booster : GamePlay::GetInstance()->GetElementsOfKind(kind, true, false, false))
            all.push_back(booster);
    return all;
}

// Each move gets a cube of its own. When there are fewer cubes, the other moves are left.
static std::vector<CellPos> ChooseTargets(int count) {
    GamePlay& game = *GamePlay::GetInstance();
    std::vector<ItemData*> cubes = game.GetElementsOfKind(EItemType::cube, false, false, false);
    std::vector<CellPos> targets;
    for (; count > 0 && !cubes.empty(); --count) {
        const ItemData* const chosen = TakeFrom(cubes, game.GetRandom());
        targets.push_back({chosen->mX, chosen->mY});
    }
    return targets;
}

void EndRocketWindow::OnCreated() {
    PointerListener::Get(mButtonSkip, false); // it is as large as the screen
    OnClick(mButtonSkip, {this, &EndRocketWindow::OnSkip});
    mTextSkip->position.y += SafeAreaManager::GetBottomInset();
}

Routine EndRocketWindow::Run() {
    mBanner->SetActive(true);
    if (!GamePlay::GetInstance()) co_return;
    KeepLevelWin(GamePlay::mGameStatus.mScore + CountScoreToCome());
    AudioManager::StopMusic();
    AudioManager::PlaySound("qv_game_win");
    onTaskStep(EveryDayTaskType::movesCount, CountMovesLeft(), 0, 0);
    co_await Seconds(1);
    ShowSkipButton();
    co_await Seconds(1);
    mBanner->SetActive(false);

    const bool hasMoves = CountMovesLeft() > 0;
    if (hasMoves) {
        const std::vector<CellPos> targets = ChooseTargets(CountMovesLeft());
        for (const CellPos target : targets) {
            LaunchMissile(target);
            co_await Seconds(0.2f);
        }
        co_await Seconds(1.5f);
    } else {
        while (!IsBoardQuiet()) co_await NextTick;
    }

    std::vector<ItemData*> boosters = GetBoosters();
    if (hasMoves) ColorBallEffect::SortByDirection(boosters, GamePlay::mGameStatus.mGravity);
    std::vector<int> indices; // a booster that has gone off is no longer there
    for (const ItemData* booster : boosters) indices.push_back(booster->mIndex);
    while (GamePlay::GetInstance()->ActivateNextBooster(indices)) co_await Seconds(0.35f);
    while (!IsBoardQuiet()) co_await NextTick;
    Finish();
}

void EndRocketWindow::ShowSkipButton() {
    mButtonSkip->SetActive(true);
    mTextSkip->scale = {1, 1};
    mPulse = ScaleTo(mTextSkip, 1.2f, 0.5f, Ease::InOutSine).Yoyo();
}

void EndRocketWindow::LaunchMissile(CellPos cell) {
    Object* const missile = (*mMissile)->Make(*mMissiles);
    missile->SetCanvasPosition(GameWindow::GetMovesScreenPosition());
    missile->SetActive(true);
    const Vec2 end = mMissiles->FromCanvas(GetCanvasPoint(cell));
    ScaleTo(missile, 0.1f, 1, Ease::OutCubic);
    MoveTo(missile, end, 1, Ease::OutSine).Then({this, [this, cell, missile] {
                                                     OnMissileArrived(cell);
                                                     GetWorld().CallLater(0.05f, missile->GetLife(),
                                                                          [missile] { missile->Destroy(); });
                                                 }});
    AudioManager::PlaySound("qv_sound_MoveNumToMissile");
    GamePlay::ChangeMoves(-1);
}

void EndRocketWindow::OnMissileArrived(CellPos cell) {
    GamePlay::GetInstance()->ReplaceCellContent(cell.mX, cell.mY, EItemType::rocket, EColorType::none, false, false);
    AudioManager::PlaySound("qv_sound_jichuxiaochu");
}

int EndRocketWindow::CountScoreToCome() const {
    const int inFlight = int(mMissiles->GetChildren().size());
    int score = (CountMovesLeft() + inFlight) * CreateDefaultItem(EItemType::rocket).mScoreValue;
    for (const ItemData* booster : GetBoosters()) score += booster->mScoreValue;
    return score;
}

void EndRocketWindow::OnSkip() {
    StopRoutines();
    GamePlay::mGameStatus.mScore += CountScoreToCome();
    GamePlay::ChangeMoves(-CountMovesLeft());
    Finish();
}

void EndRocketWindow::Finish() {
    GetObject().SetActive(false);
    mOnClosed();
}

void EndRocketWindow::OnHidden() {
    mPulse.Kill();
    mBanner->SetActive(false);
    mButtonSkip->SetActive(false);
    mMissiles->DestroyChildren();
}
