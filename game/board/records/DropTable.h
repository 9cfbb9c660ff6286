// Draws what falls in next: pieces from a level's drop table, and the colour of new cubes when the level is to be a
// little easier or harder.
#pragma once

#include "engine/base/Random.h"
#include "game/board/GameStatus.h"
#include "game/board/records/DropInfo.h"

#include <array>
#include <vector>

// Turns single weights into running sums, and notes the totals.
void SumWeights(std::vector<DropInfo>& drops, GameStatus& status);

// Early moves draw from the first three rows, later ones by weight. Without any row it is a yellow cube.
const DropInfo& ChooseDrop(const std::vector<DropInfo>& drops, const GameStatus& status, Random& random,
                           bool cubesOnly);
// The colour for a piece whose level leaves it open.
EColorType ChooseDropColor(const std::vector<DropInfo>& drops, const GameStatus& status, Random& random);

// Weights of the six cube colours. A factor above 1 favours the colours that a new cube will lie beside.
class CubeColorPicker {
public:
    void SetWeights(const std::vector<DropInfo>& drops); // single weights; the last row of a colour counts
    void LogWeights() const;
    EColorType PickColor(float factor, const std::array<int, 7>& neighbours, Random& random) const; // by EColorType

private:
    std::array<int, 7> mWeights{};
};
