// Sets off boosters, alone or together with those that they touch.
#include "game/board/GamePlay.h"
#include "game/board/play/effects/BigBombEffect.h"
#include "game/board/play/effects/BombEffect.h"
#include "game/board/play/effects/ColorBallEffect.h"
#include "game/board/play/effects/DoubleColorBallEffect.h"
#include "game/board/play/effects/DoubleRocketEffect.h"
#include "game/board/play/effects/RocketBombEffect.h"
#include "game/board/play/effects/RocketEffect.h"
#include "game/board/play/overlays/BigRocketPowerCollectWindow.h"
#include "game/board/records/BoardSpace.h"

static EItemType Combine(int rockets, int bombs, int balls) {
    if (balls >= 2) return EItemType::colorBall_2;
    if (balls == 1 && bombs > 0) return EItemType::colorBall_bomb;
    if (balls == 1) return rockets > 0 ? EItemType::colorBall_rocket : EItemType::colorBall;
    if (bombs >= 2) return EItemType::bomb_2;
    if (bombs == 1) return rockets > 0 ? EItemType::rocket_bomb : EItemType::bomb;
    if (rockets >= 2) return EItemType::rocket_2;
    return rockets == 1 ? EItemType::rocket : EItemType::none;
}

// The members leave the board at once. What they add up to follows as an effect.
void GamePlay::ActivateBooster(ItemData& booster, bool useTapGroup) {
    std::vector<int> members{booster.mIndex};
    if (const std::vector<int>* group = useTapGroup ? GetGroupOf(booster.mIndex) : nullptr) members = *group;
    int rockets = 0, bombs = 0, balls = 0;
    EColorType color = EColorType::none;
    std::vector<CellPos> cells;
    for (const int index : members) {
        ItemData& member = *GetItemData(index);
        rockets += member.mItemType == EItemType::rocket;
        bombs += member.mItemType == EItemType::bomb;
        balls += member.mItemType == EItemType::colorBall;
        if (member.mItemType == EItemType::colorBall) color = member.mColor;
        cells.push_back({member.mX, member.mY});
        mGameStatus.mScore += member.mScoreValue;
        if (members.size() < 2) RemoveElement(member);
        else if (ItemElement* const view = DetachElement(member)) view->PlayMergeTo(booster.mX, booster.mY);
        PopBubble(member.mX, member.mY);
    }
    StartBoosterEffect(Combine(rockets, bombs, balls), booster, color, cells);
}

// Runners hold the gates that they need; the larger combinations also lock the board for a while.
void GamePlay::StartBoosterEffect(EItemType combination, const ItemData& booster, EColorType color,
                                  const std::vector<CellPos>& cells) {
    const int x = booster.mX, y = booster.mY;
    const Vec2 centre = GetCentre(x, y);
    const auto celebrate = [&](EveryDayTaskType task, float lockSeconds) {
        onMood(MascotMood::smile);
        onTaskStep(task, 1, x, y);
        if (lockSeconds > 0) LockBoardFor(lockSeconds);
    };
    switch (combination) {
        case EItemType::rocket: return AddEffect<RocketEffect>("mProp_Empty", centre).Play(x, y, booster.mRocketType);
        case EItemType::bomb: return AddEffect<BombEffect>("mProp_Bomb", centre).Play(x, y);
        case EItemType::colorBall:
            return AddEffect<ColorBallEffect>("mProp_ColorBall", centre).Play(EItemType::none, color, 0, cells);
        case EItemType::rocket_bomb:
            celebrate(EveryDayTaskType::rocket_Bomb, 1.7f);
            return AddEffect<RocketBombEffect>("mProp_RocketBomb", centre).Play(x, y, 0.3f);
        case EItemType::colorBall_rocket:
            celebrate(EveryDayTaskType::colorBall_Rocket, 0);
            return AddEffect<ColorBallEffect>("mProp_ColorBall", centre).Play(EItemType::rocket, color, 0.3f, cells);
        case EItemType::colorBall_bomb:
            celebrate(EveryDayTaskType::colorBall_Bomb, 0);
            return AddEffect<ColorBallEffect>("mProp_ColorBall", centre).Play(EItemType::bomb, color, 0.3f, cells);
        case EItemType::rocket_2:
            celebrate(EveryDayTaskType::rocket_Rocket, 0);
            return AddEffect<DoubleRocketEffect>("mProp_Empty", centre).Play(x, y, 0.3f);
        case EItemType::bomb_2:
            celebrate(EveryDayTaskType::bomb_Bomb, 1.9f);
            return AddEffect<BigBombEffect>("mProp_BombBig", centre).Play(x, y, 0.3f);
        case EItemType::colorBall_2:
            celebrate(EveryDayTaskType::doubleBall, 3.4f);
            return AddEffect<DoubleColorBallEffect>("mProp_DoubleColorBall", centre).Play(x, y, 0.3f);
        default: return;
    }
}

bool GamePlay::ActivateNextBooster(const std::vector<int>& indices) {
    for (const int index : indices) {
        ItemData* const booster = GetItemData(index);
        if (!booster) continue;
        if (!booster->mIsMoving) ActivateBooster(*booster, false);
        return true;
    }
    return false;
}

// Charges the highest big rocket of this colour that still needs it. The charge counts before it arrives.
void GamePlay::ChargeBigRocket(EColorType color, Vec2 from, float delay) {
    ItemData* chosen = nullptr;
    for (ItemData* rocket : GetElementsOfKind(EItemType::big_rocket, true, true, true))
        if (rocket->mColor == color && rocket->mLevel > 0 && (!chosen || rocket->mY > chosen->mY)) chosen = rocket;
    if (!chosen) return;
    --chosen->mLevel;
    BigRocketPowerCollectWindow::GetInstance().Enqueue(
        {chosen->mIndex, color, from, GetMiddle(GetFootprint(*chosen)), delay});
}
