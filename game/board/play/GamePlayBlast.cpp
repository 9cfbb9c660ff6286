// Removes a tapped group, and leaves a booster when it was large.
#include "game/board/GamePlay.h"
#include "game/board/records/BoardSpace.h"
#include "game/board/records/ItemKinds.h"
#include "game/board/records/ItemTraits.h"

#include <limits>

// Removes a cube. When the group leaves a booster, the cube flies into the tapped cell, and charges big rockets when it
// gets there.
void GamePlay::BlastCube(ItemData& cube, const ItemData& tapped, bool merges, int place) {
    const Vec2 from = cube.GetLocalPosition();
    if (merges) {
        CountTarget(cube, false);
        ChargeBigRocket(cube.mColor, tapped.GetLocalPosition(), float(place) * 0.1f + 0.5f);
    } else {
        PlayDestroyEffect(cube.mItemType, cube.mColor, cube.mSize, cube.mX, cube.mY, 0);
        CountTarget(cube);
        ChargeBigRocket(cube.mColor, from);
    }
    if (cube.mHasBell) onBellTaken(cube.mX, cube.mY);
    mGameStatus.mScore += cube.mScoreValue;
    if (!merges) RemoveElement(cube);
    else if (ItemElement* const view = DetachElement(cube)) view->PlayMergeTo(tapped.mX, tapped.mY);
    HitNeighbours(cube.mX, cube.mY, cube.mColor);
    PopBubble(cube.mX, cube.mY);
}

bool GamePlay::BlastGroup(ItemData& tapped) {
    std::vector<int> members;
    if (const std::vector<int>* group = GetGroupOf(tapped.mIndex)) members = *group;
    if (members.size() < 2) {
        if (ItemElement* const view = GetItemView(tapped.mIndex)) view->PlayClick();
        return false;
    }
    const EItemType booster =
        mGameStatus.mBoosterCreationAllowed ? GetBoosterFor(int(members.size())) : EItemType::none;
    const bool leavesBooster = booster != EItemType::none;
    for (std::size_t i = 0; i < members.size(); ++i) {
        ItemData* const cube = GetItemData(members[i]);
        if (!cube) continue; // gone with a neighbour
        CellData& cell = *GetCell(cube->mX, cube->mY);
        if (cell.mChains > 0) WearCover(cell, EItemType::chains, cell.mChains, 1);
        else BlastCube(*cube, tapped, leavesBooster, int(i));
    }
    PlaySound(leavesBooster ? "qv_sound_create" : "qv_sound_jichuxiaochu");
    BeginEffect();
    EndEffectAfter(leavesBooster ? 0.4f : 0.2f);
    if (leavesBooster) LockBoardFor(0.45f);
    onMood(MascotMood::idle);
    if (leavesBooster) LeaveBooster(booster, tapped);
    return true;
}

void GamePlay::LeaveBooster(EItemType booster, const ItemData& tapped) {
    const int x = tapped.mX, y = tapped.mY;
    CreateBooster(booster, tapped.mColor, x, y, true);
    const EveryDayTaskType task = booster == EItemType::colorBall ? EveryDayTaskType::createColorBall
                                  : booster == EItemType::bomb    ? EveryDayTaskType::createBomb
                                                                  : EveryDayTaskType::createRocket;
    onTaskStep(task, 1, x, y);
    if (++mGameStatus.mBoosterCreations >= mGameStatus.mGiftBoxThreshold && findGift(x, y))
        mGameStatus.mGiftBoxThreshold = std::numeric_limits<int>::max(); // once a level
}

int GamePlay::CreateBooster(EItemType kind, EColorType color, int x, int y, bool canGroup) {
    ItemData item = CreateDefaultItem(kind);
    item.mCanGroup = canGroup;
    item.mX = x;
    item.mY = y;
    if (kind == EItemType::colorBall) item.mColor = color;
    if (kind == EItemType::rocket) item.mRocketType = ERocketType(mRandom.Range(0, 2));
    PutOnPath(item);
    const int index = AddElement(std::move(item), GetCorner(x, y)).mIndex;
    if (ItemElement* const view = GetItemView(index)) {
        view->PlaySynthesizeEffect();
        view->PlayPopIn();
    }
    return index;
}
