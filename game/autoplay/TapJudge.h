// Judges what a tap is worth to somebody who thinks one move ahead: what it clears for the open goals, the booster it
// builds, and what a booster would reach. The numbers are points; a goal piece has 10.
#pragma once

#include "game/board/GamePlay.h"

class TapJudge {
public:
    explicit TapJudge(const GamePlay& game);

    double Judge(CellPos tap); // a cell of a group, or one with a booster

private:
    double JudgeGroup(const std::vector<int>& cubes);
    double JudgeNewBooster(std::size_t cubes, CellPos place);
    double JudgeBooster(const ItemData& booster);
    double JudgeCombination(const std::vector<int>& boosters, CellPos place);
    double JudgeArea(CellPos middle, int columns, int rows); // so many to each side
    double JudgeColor(EColorType color);

    double JudgePoppedCube(const ItemData& popped, const CellData& cell);
    double JudgeBeside(const CellData& cell, EColorType color, CellPos from);
    double JudgeHit(const CellData& cell); // by a booster
    double JudgeCover(const CellData& cell);
    double JudgePiece(const ItemData& item);
    double JudgeLift(CellPos cell) const; // something above it wants to get down
    double JudgeFuel(EColorType color) const;
    double Take(EItemType kind, EColorType color, double share = 1);

    const GamePlay& mGame;
    std::vector<double> mLeft, mOpen; // of each goal: what this tap would leave, and what is open before it
};

// One cell for each group and each booster; the tap groups must be up to date.
std::vector<CellPos> FindTaps(const GamePlay& game);
CellPos ChooseBestTap(const GamePlay& game, const std::vector<CellPos>& taps, Random& taste); // taste decides a draw
