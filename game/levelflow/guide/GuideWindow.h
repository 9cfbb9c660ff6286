// Teaches something on the running board. The template tells the lesson as a list of steps:
//
//     <GuideWindow mSteps="cells settle booster end" mBooster="rocket">
//
//     cells     the level's guide cells shine and wait for a tap
//     pieces    they only shine, and Next leads on
//     settle    the board may look on while things fall, for a second
//     booster   the boosters that have arisen wait for a tap
//     goals     the display's goals shine, and Next leads on
//     tool      the button of a tool waits for a tap; a player who has none gets one
//     target    a cell waits for the tool
//     end       the board is the player's again
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/BaseWindow.h"
#include "game/board/records/CellPos.h"

#include <vector>

class GuideWindow : public BaseWindow {
public:
    // Of a level's own guide, instead of the template's. The display of a race against the clock hangs lower.
    void ShowText(const std::string& text, bool isRace);
    void GuideNext(); // the player has tapped a piece or a tool, and it counted

private:
    VALUES(std::string, mSteps);
    VALUE(std::string, mBooster, "");
    VALUE(int, mTool, -1);        // its place in the tool bar
    VALUE(Vec2, mTarget, Vec2()); // the cell for the tool, or where the hand points
    PART(Object, mTip_1);
    OPTIONAL_PART(Object, mTip_2);
    OPTIONAL_PART(Object, mHand);
    OPTIONAL_PART(Object, mArrow);
    OPTIONAL_PART(Object, mNext);

    void OnCreated() override;
    void OnShown() override { Begin(); }
    void OnHidden() override;

    Routine Begin();
    void GoOn();
    Routine NextAfter(float seconds);
    Routine CloseSoon();
    void TakeStep();

    void TeachCells();
    void TeachPieces();
    void LetSettle();
    void TeachBooster();
    void TeachGoals();
    void TeachTool();
    void TeachTarget();
    void End();

    void ShowOnly(std::initializer_list<const Part<Object>*> parts);
    void PointAt(CellPos cell);
    std::optional<CellPos> ChooseTarget() const;

    std::size_t mStep = 0;
};
