// Puts the boosters on the board that were chosen before the level: first the player's own, then three more moves from
// a video, and last what a win streak has earned, out of a gift box.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/Shade.h"
#include "game/board/records/CellPos.h"
#include "game/board/records/ItemTypes.h"
#include "game/levelflow/start/AddMoves_3.h"

#include <vector>

class StartPropWindow : public BaseWindow {
    PART(Shade, mBG);
    PART(AddMoves_3, mMove_3);
    PART(Object, mStartPos); // where the gift and the moves appear
    PART(Animator, mGift);
    PART(Image, mGiftBox);
    PART(Image, mGiftLid);
    PARTS(Object, mPushLvBoxItems);

    void OnShown() override;
    void OnHidden() override;

    Routine Run();
    void TakeBoosters();
    void FlyMoves();
    void OnMovesArrived();
    void OpenGift();
    void ShowBoxItem(int item);
    void FlyBoxItem(int item);
    void Finish();

    std::vector<EItemType> mBoosters, mStreakBoosters;
    std::vector<CellPos> mUsedCells, mCells; // of the whole start, and of the step that runs
};
