// The steps follow each other, and those with nothing to do take no time.
#include "game/levelflow/start/StartPropWindow.h"

#include "engine/base/Curves.h"
#include "engine/scene/Tween.h"
#include "engine/scene/World.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/AppOpenCountManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/player/Prize.h"
#include "game/app/sound/AudioManager.h"
#include "game/board/GamePlay.h"
#include "game/levelflow/guide/LevelGuide.h"
#include "game/levelflow/play/GameWindow.h"
#include "game/levelflow/start/BoosterPlacing.h"
#include "game/levelflow/start/StartBoosters.h"

#include <algorithm>

COMPONENT(StartPropWindow);

// The player has a moment to look at the board before something changes on it; when nothing will, he can play at once.
void StartPropWindow::OnShown() {
    const bool hasBoosters = !CurrentLevel::mStartBoosters.empty() || CurrentLevel::mAdStartBoosterPending;
    mBG->color.a = 0;
    mBG->GetObject().catchesTaps = hasBoosters || LevelGuide::WillTeach();
    Run();
}

Routine StartPropWindow::Run() {
    if (GameStatus::sCurrent.mBoardState == BoardState::none) co_return;
    co_await Seconds(GameStatus::sCurrent.mEntryTime + 0.7f);
    TakeBoosters();

    mCells = ChooseBoosterCells(int(mBoosters.size()), mUsedCells);
    for (std::size_t i = 0; i < mCells.size(); ++i) {
        PlaceBooster(mCells[i], mBoosters[i]);
        co_await Seconds(0.5f);
    }

    if (std::exchange(CurrentLevel::mAdStartBoosterPending, false)) {
        FlyMoves();
        while (mMove_3->GetObject().IsActive()) co_await NextTick;
    }

    mCells = ChooseBoosterCells(int(mStreakBoosters.size()), mUsedCells);
    if (!mCells.empty()) {
        OpenGift();
        co_await Seconds(0.95f);
        for (std::size_t i = 0; i < mStreakBoosters.size(); ++i) {
            ShowBoxItem(int(i));
            co_await Seconds(0.1f);
        }
        co_await Seconds(0.6f - 0.1f * float(mStreakBoosters.size()));
        FadeTo(mBG, 0, 0.3f);
        for (std::size_t i = 0; i < mStreakBoosters.size(); ++i) FlyBoxItem(int(i));
        for (std::size_t i = 0; i < mCells.size(); ++i) {
            co_await Seconds(i == 0 ? 0.3f : 0.1f);
            PlaceBooster(mCells[i], mStreakBoosters[i]);
            mPushLvBoxItems[i]->SetActive(false);
        }
    }
    Finish();
}

// The boosters are taken from the player at once, even if the board turns out to have no cube for them.
void StartPropWindow::TakeBoosters() {
    static constexpr const char* events[] = {"rocket_day_5_to_7", "bomb_day_5_to_7", "color_ball_day_5_to_7"};
    mBoosters.clear();
    mStreakBoosters.clear();
    mUsedCells.clear();
    for (const StartBoosterInfo& chosen : std::exchange(CurrentLevel::mStartBoosters, {})) {
        CloudCount* const count = FindCount(chosen.PrizeType);
        if (!count) continue;
        if (!chosen.IsFree) {
            if (AppOpenCountManager::GetInstance().IsOnDays5To7())
                NativeBridge::SetAdjustEvent(events[int(chosen.PrizeType) - int(PrizeType::prop_RandomPosRocket)]);
            *count = std::max(0, *count - 1);
        }
        (chosen.IsStreakBonus ? mStreakBoosters : mBoosters).push_back(GetStartBoosterPiece(chosen.PrizeType));
    }
    ForgetVideoPrize();
    PlayerDataManager::GetInstance().Save();
}

void StartPropWindow::FlyMoves() {
    mMove_3->GetObject().position = mStartPos->position;
    mMove_3->GetObject().SetActive(true);
    mMove_3->Fly(GetObject().FromCanvas(GameWindow::GetMovesScreenPosition()),
                 {this, &StartPropWindow::OnMovesArrived});
}

void StartPropWindow::OnMovesArrived() {
    GamePlay::ChangeMoves(3);
    GameWindow::PulseMovesCounter();
}

void StartPropWindow::OpenGift() {
    static constexpr const char* papers[] = {"", "_2", "_3"}; // the more bombs, the finer
    const std::string paper = papers[mStreakBoosters.size() - 1];
    mGiftBox->picture = "gift_box" + paper;
    mGiftLid->picture = "gift_lid" + paper;
    FadeTo(mBG, 0.8f, 0.3f);
    mGift->GetObject().SetActive(true);
    mGift->Clear();
    mGift->Play("gift_open");
    CallLater(1.8f, {this, [this] { mGift->GetObject().SetActive(false); }});
}

void StartPropWindow::ShowBoxItem(int item) {
    static constexpr Vec2 places[][3] = {{{0, 190}}, {{-80, 190}, {80, 190}}, {{-160, 190}, {0, 220}, {160, 190}}};
    Object* const box = mPushLvBoxItems[std::size_t(item)];
    box->SetActive(true);
    box->position = mStartPos->position;
    box->scale = {0.2f, 0.2f};
    MoveTo(box, box->position + places[mStreakBoosters.size() - 1][item], 0.2f, Ease::OutSine);
    ScaleTo(box, 1, 0.2f, Ease::OutBack);
    AudioManager::PlaySound("qv_sound_button_clicked");
}

// The boosters land one after the other.
void StartPropWindow::FlyBoxItem(int item) {
    Object* const box = mPushLvBoxItems[std::size_t(item)];
    if (item >= int(mCells.size())) return box->SetActive(false); // the board has no cube for it
    const Vec2 start = box->position;
    const Vec2 end = GetObject().FromCanvas(GetCanvasPoint(mCells[std::size_t(item)]));
    const Vec2 control{start.x + (end.x - start.x) * 0.25f, start.y + 100};
    ::Animate(GetWorld(), box, 0.3f + 0.1f * float(item), Ease::Linear,
              [=](float t) { box->position = BezierCurve::GetQuadraticPoint(t, start, control, end); });
}

void StartPropWindow::Finish() {
    CallLater(0.1f, {this, [this] { GetObject().SetActive(false); }});
    mOnClosed();
}

void StartPropWindow::OnHidden() {
    CancelCalls();
    mMove_3->GetObject().SetActive(false);
    mGift->GetObject().SetActive(false);
    for (Object* item : mPushLvBoxItems) item->SetActive(false);
}
