// A colour ball that goes off. It clears all cubes of its colour; with a rocket or a bomb, it makes them such boosters,
// which go off.
#pragma once

#include "game/board/play/effects/ColorSweep.h"

class ColorBallEffect : public ColorSweep {
public:
    // `members` are the cells of the boosters that went off together.
    void Play(EItemType partner, EColorType color, float delay, const std::vector<CellPos>& members);

    // Sorts them along a direction first, then row by row downwards, or column by column to the right.
    static void SortByDirection(std::vector<ItemData*>& items, EDir direction);

    void OnArrived(CellPos cell) override;

private:
    void SendTo(CellPos cell) override;
    void OnReplaced(int index, CellPos cell) override;
    void OnSwept() override;
    Routine SetOffConverted();

    std::vector<int> mConverted; // the boosters that came in place of cubes
};
