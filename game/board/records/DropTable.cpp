// Draws go from 0 up to the total weight, both included, so the first row is a little likelier than its weight says.
#include "game/board/records/DropTable.h"

#include "game/app/GameLog.h"
#include "game/board/records/ItemTraits.h"

#include <algorithm>
#include <utility>

namespace {

// Static, because ChooseDrop returns a reference that must outlive the call.
const DropInfo& GetDefaultDrop() {
    static const DropInfo yellowCube{EItemType::cube, EColorType::yellow};
    return yellowCube;
}

} // namespace

// Expects single weights: weights of 10, 20 and 5 become 10, 30 and 35. A second call on the same
// rows would add up the sums. The cube total is the sum at the last cube row, so it covers cubes
// alone only if they stand before all other kinds.
void SumWeights(std::vector<DropInfo>& drops, GameStatus& status) {
    status.mDropWeightTotal = status.mCubeDropWeightTotal = 0;
    for (DropInfo& drop : drops) {
        drop.mWeight = status.mDropWeightTotal += drop.mWeight;
        if (drop.mItemType == EItemType::cube) status.mCubeDropWeightTotal = drop.mWeight;
    }
}

const DropInfo& ChooseDrop(const std::vector<DropInfo>& drops, const GameStatus& status, Random& random,
                           bool cubesOnly) {
    if (drops.empty()) return GetDefaultDrop();
    // The limit is included: with 5 early moves, the rule holds from 0 to 5 moves used. The rows
    // are drawn by index, so weights play no part.
    if (status.mEarlyDropMoves > 0 && status.mEarlyDropMoves >= status.mMovesUsed)
        return drops[std::size_t(random.Range(0, std::min(3, int(drops.size()))))];
    const int drawn = random.Range(0, (cubesOnly ? status.mCubeDropWeightTotal : status.mDropWeightTotal) + 1);
    // The first sum that reaches the number wins. With sums of 10, 30 and 35, 0 to 10 gives the
    // first row, 11 to 30 the second and 31 to 35 the third.
    const auto row = std::ranges::find_if(drops, [&](const DropInfo& drop) { return drop.mWeight >= drawn; });
    return row == drops.end() ? GetDefaultDrop() : *row;
}

EColorType ChooseDropColor(const std::vector<DropInfo>& drops, const GameStatus& status, Random& random) {
    const EColorType color = ChooseDrop(drops, status, random, true).mColor;
    if (IsRealColor(color)) return color;
    // The row has no colour of its own: draw again, among the cubes that have one.
    std::vector<EColorType> colors;
    std::vector<int> sums;
    int total = 0, before = 0;
    for (const DropInfo& drop : drops) {
        // Takes the single weight back out of the running sums. It must come before the row is
        // skipped, so that the next difference is right: with sums of 10, 30 and 35 and the middle
        // row skipped, the weights are 10 and 5.
        const int weight = drop.mWeight - std::exchange(before, drop.mWeight);
        if (drop.mItemType != EItemType::cube || !IsRealColor(drop.mColor)) continue;
        colors.push_back(drop.mColor);
        sums.push_back(total += weight);
    }
    if (colors.empty()) return EColorType::yellow;
    const int drawn = random.Range(0, total + 1);
    // The number never exceeds the last sum, so a colour is always found.
    return colors[std::size_t(std::ranges::lower_bound(sums, drawn) - sums.begin())];
}

// Run this before SumWeights changes the same rows. Clearing first drops colours that only the
// former level had.
void CubeColorPicker::SetWeights(const std::vector<DropInfo>& drops) {
    mWeights.fill(0);
    for (const DropInfo& drop : drops)
        if (drop.mItemType == EItemType::cube && IsRealColor(drop.mColor))
            mWeights[std::size_t(drop.mColor)] = drop.mWeight;
}

void CubeColorPicker::LogWeights() const {
    GameLog::Log("仅在编辑器输出，cube 的原始权重：黄{} 红{} 蓝{} 绿{} 紫{} 橙{}", mWeights[1], mWeights[2],
                 mWeights[3], mWeights[4], mWeights[5], mWeights[6]);
}

EColorType CubeColorPicker::PickColor(float factor, const std::array<int, 7>& neighbours, Random& random) const {
    std::array<int, 7> sums{};
    for (std::size_t color = 1; color < sums.size(); ++color) {
        // The product is cut to a whole number: a weight of 5 with a factor of 1.5 counts as 7.
        const int weight = neighbours[color] > 0 ? int(float(mWeights[color]) * factor) : mWeights[color];
        sums[color] = sums[color - 1] + weight;
    }
    const int drawn = random.Range(0, sums.back() + 1);
    // Skipping sums of 0 keeps a draw of 0 from choosing a leading colour without weight. When all
    // weights are 0, the result is yellow.
    for (std::size_t color = 1; color < sums.size(); ++color)
        if (sums[color] != 0 && sums[color] >= drawn) return EColorType(color);
    return EColorType::yellow;
}
