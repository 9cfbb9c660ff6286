// Chooses the colors of the first cubes, so that the board looks set up and not poured out.
#include "engine/base/Choose.h"
#include "tools/levels/maker/Composer.h"
#include "tools/levels/maker/Sketch.h"

#include <algorithm>
#include <functional>

namespace {

constexpr int tooLarge = 9; // such groups leave little to do

bool IsColor(char sign) { return sign >= '1' && sign <= '4'; }

// The sizes of all groups of one color.
std::vector<int> GetGroups(Sketch left) {
    const std::function<int(int, int, char)> take = [&](int x, int y, char color) {
        if (y < 0 || y >= int(left.size()) || x < 0 || x >= GetWidth(left)) return 0;
        char& sign = left[std::size_t(y)][std::size_t(x)];
        if (sign != color) return 0;
        sign = hole;
        return 1 + take(x + 1, y, color) + take(x - 1, y, color) + take(x, y + 1, color) + take(x, y - 1, color);
    };
    std::vector<int> groups;
    for (int y = 0; y < int(left.size()); ++y)
        for (int x = 0; x < GetWidth(left); ++x)
            if (const char color = left[std::size_t(y)][std::size_t(x)]; IsColor(color))
                groups.push_back(take(x, y, color));
    return groups;
}

int GetLargestGroup(const Sketch& board) {
    const std::vector<int> groups = GetGroups(board);
    return groups.empty() ? 0 : *std::ranges::max_element(groups);
}

// Counts the steps from each cell to the nearest one that passes the test.
template <class Test>
std::vector<std::vector<int>> Measure(const Sketch& board, Test isSource) {
    const int rows = int(board.size()), width = GetWidth(board);
    std::vector steps(board.size(), std::vector<int>(std::size_t(width), 99));
    for (int y = -1; y <= rows; ++y)
        for (int x = -1; x <= width; ++x) {
            const bool isInside = y >= 0 && y < rows && x >= 0 && x < width;
            if (!isSource(isInside ? board[std::size_t(y)][std::size_t(x)] : hole)) continue;
            for (int row = 0; row < rows; ++row)
                for (int column = 0; column < width; ++column) {
                    int& nearest = steps[std::size_t(row)][std::size_t(column)];
                    nearest = std::min(nearest, std::max(std::abs(row - y), std::abs(column - x)));
                }
        }
    return steps;
}

} // namespace

// A picture lies on a calm carpet of the two colors that it seldom has. In other levels the cubes often lie in rings
// around what the level is about, or along the edge of the board.
void Composer::PaintCubes() {
    const bool isPicture = IsPicture(mBoard);
    std::vector<const Design*> carpets;
    for (const Design& carpet : mIdeas.carpets)
        if (isPicture != Has(carpet.rows, '1')) carpets.push_back(&carpet);
    const Sketch bare = mBoard;
    const bool hasRings = !isPicture && (!mParts[0].idea->IsSmall() || mRandom.Range(0, 10) < 7);
    for (int tries = 0; tries == 0 || (tries < 12 && !isPicture && GetLargestGroup(mBoard) >= tooLarge); ++tries) {
        mBoard = bare;
        if (hasRings && tries < 9 && PaintRings()) continue;
        const Sketch& carpet = ChooseFrom(carpets, mRandom)->rows;
        Paint(carpet, mRandom.Range(0, int(carpet.size())), mRandom.Range(0, GetWidth(mBoard)));
    }
    const bool wantsBooster = !isPicture && (mPlan->wins > 0.6 || mRandom.Range(0, 10) < 6);
    for (int tries = 0; wantsBooster && tries < 12 && GetLargestGroup(mBoard) < 5; ++tries) GrowGroup();
    PaintPairs();
    PaintGaps();
}

// Between pieces on both sides the cubes of a column have one color, as nothing else could match them there.
void Composer::PaintGaps() {
    for (int y = 1; y < int(mBoard.size()); ++y)
        for (int x = 1; x + 1 < GetWidth(mBoard); ++x) {
            char* const cube = GetCube(x, y);
            const char* const above = GetCube(x, y - 1);
            if (cube && above && !GetCube(x - 1, y) && !GetCube(x + 1, y)) *cube = *above;
        }
}

// Puts pairs of cubes beside some pieces, in colors that count for these. So the first taps do something for them, and
// what the fox says can be tried at once.
void Composer::PaintPairs() {
    using Step = std::pair<int, int>;
    constexpr std::pair<Step, Step> places[] = {{{0, -1}, {1, -1}}, {{0, -1}, {-1, -1}}, {{-1, 0}, {-1, -1}},
                                                {{1, 0}, {1, -1}},  {{-1, 0}, {-2, 0}},  {{1, 0}, {2, 0}}};
    const int width = GetWidth(mBoard);
    std::vector<Step> pieces;
    for (int y = 0; y < int(mBoard.size()); ++y)
        for (int x = 0; x < width; ++x)
            if (IsPiece(mBoard[std::size_t(y)][std::size_t(x)])) pieces.emplace_back(x, y);
    for (int left = mPlan->IsSpoken() ? 4 : mRandom.Range(0, 4); left > 0 && !pieces.empty(); --left) {
        const auto [x, y] = TakeFrom(pieces, mRandom);
        const std::string& words = mWords[mBoard[std::size_t(y)][std::size_t(x)]];
        char color = 0;
        for (std::size_t i = 0; i < 4; ++i)
            if (words.find(mColors[i]) != words.npos) color = char('1' + i);
        for (const auto& [first, second] : places) {
            char* const one = GetCube(x + first.first, y + first.second);
            char* const other = GetCube(x + second.first, y + second.second);
            if (!one || !other) continue;
            *one = *other = color ? color : *one;
            break;
        }
    }
}

// Every ring has two colors, which take turns; the next one has the others.
bool Composer::PaintRings() {
    const auto isPiece = [](char sign) { return sign != hole && sign != cubeSign; };
    const auto isHole = [](char sign) { return sign == hole; };
    const bool isAround = mRandom.Range(0, 3) > 0;
    const auto steps = isAround ? Measure(mBoard, isPiece) : Measure(mBoard, isHole);
    const int width = GetWidth(mBoard), length = mRandom.Range(2, 5), shift = mRandom.Range(0, 4);
    const bool isEven = IsEven(mBoard);
    for (int y = 0; y < int(mBoard.size()); ++y)
        for (int x = 0; x < width; ++x) {
            char& sign = mBoard[std::size_t(y)][std::size_t(x)];
            if (sign != cubeSign) continue;
            const int ring = steps[std::size_t(y)][std::size_t(x)];
            const int column = isEven ? std::max(x, width - 1 - x) - width / 2 : x;
            const int part = (column + y + shift) / length % 2;
            sign = char('1' + (2 * (ring % 2) + part + shift) % 4);
        }
    const std::vector<int> groups = GetGroups(mBoard);
    const auto lonely = std::ranges::count(groups, 1);
    return lonely * 5 < std::ssize(groups) * 2;
}

char* Composer::GetCube(int x, int y) {
    if (x < 0 || x >= GetWidth(mBoard) || y < 0 || y >= int(mBoard.size())) return nullptr;
    char& sign = mBoard[std::size_t(y)][std::size_t(x)];
    return IsColor(sign) ? &sign : nullptr;
}

// Two or three cubes take the color of a neighbour, so that somewhere lies a group that makes a booster.
void Composer::GrowGroup() {
    constexpr std::pair<int, int> steps[] = {{0, 0}, {1, 0}, {0, 1}, {1, 1}, {0, 2}, {1, 2}};
    const int width = GetWidth(mBoard);
    int left = 0, top = 0, most = -1; // where the booster that it makes reaches much
    for (int tries = 0; tries < 8; ++tries) {
        const int x = mRandom.Range(0, width / 2), y = mRandom.Range(0, std::max(1, int(mBoard.size()) - 2));
        const int hits = CountHits("rocket horizontal", y, x) + CountHits("rocket vertical", y, x);
        if (GetCube(x, y) && hits > most) left = x, top = y, most = hits;
    }
    const bool isUpright = mRandom.Range(0, 2) == 0, isEven = IsEven(mBoard);
    const char* const first = GetCube(left, top);
    if (!first) return;
    const char color = *first;
    for (const auto& [across, along] : steps) {
        const int x = left + (isUpright ? across : along), y = top + (isUpright ? along : across);
        if (char* const sign = GetCube(x, y)) *sign = color;
        if (char* const sign = isEven ? GetCube(width - 1 - x, y) : nullptr) *sign = color;
    }
}

void Composer::Paint(const Sketch& carpet, int shift, int middle) {
    const int width = GetWidth(mBoard);
    const bool isEven = IsEven(mBoard);
    for (int y = 0; y < int(mBoard.size()); ++y)
        for (int x = 0; x < width; ++x) {
            char& sign = mBoard[std::size_t(y)][std::size_t(x)];
            if (sign != cubeSign) continue;
            const int column = isEven ? std::max(x, width - 1 - x) - width / 2 : std::abs(x - middle);
            const std::string& row = carpet[std::size_t(y + shift) % carpet.size()];
            sign = row[std::size_t(column) % row.size()];
        }
}
