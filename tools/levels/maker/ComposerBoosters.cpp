// Boosters that lie ready: somebody who looks finds out what they are for.
#include "engine/Choose.h"
#include "tools/levels/maker/Composer.h"
#include "tools/levels/maker/Sketch.h"

#include <algorithm>

void Composer::PlaceReady() {
    if (HasFireworks()) return; // enough of them
    for (const Part& part : mParts)
        if (!part.idea->ready.empty()) return PlaceBoosters(part.idea->ready);
}

// So many pieces a booster would hit from there.
int Composer::CountHits(const std::string& booster, int row, int column) const {
    const bool isBomb = booster == "bomb", isLevel = booster == "rocket horizontal";
    int hits = 0;
    for (int y = 0; y < int(mBoard.size()); ++y)
        for (int x = 0; x < GetWidth(mBoard); ++x) {
            const bool isNear = std::abs(y - row) < 2 && std::abs(x - column) < 2;
            if (isBomb ? !isNear : isLevel ? y != row : x != column) continue;
            hits += IsPiece(mBoard[std::size_t(y)][std::size_t(x)]);
        }
    return hits;
}

// Two of them in mirrored places of the upper half, where they reach much: the best of a few.
void Composer::PlaceBoosters(const std::string& booster) {
    const int width = GetWidth(mBoard);
    int row = -1, column = 0, most = -1;
    for (int tries = 0; tries < 12; ++tries) {
        const int y = mRandom.Range(1, int(mBoard.size()) / 2 + 1), x = mRandom.Range(1, width / 2);
        const std::string& cells = mBoard[std::size_t(y)];
        if (cells[std::size_t(x)] != cubeSign || cells[std::size_t(width - 1 - x)] != cubeSign) continue;
        for (const char* const way : {"", " horizontal", " vertical"}) {
            if ((booster == "rocket") != (*way != 0)) continue;
            const int hits = CountHits(booster + way, y, x);
            if (hits > most) most = hits, row = y, column = x, mWords['Q'] = booster + way;
        }
    }
    if (row < 0) return;
    for (const int x : {column, width - 1 - column}) mBoard[std::size_t(row)][std::size_t(x)] = 'Q';
}

// One above the other with two cubes between them: who pops these brings them together.
void Composer::PlaceUnion() {
    if (mWords.contains('Q')) return;
    const int width = GetWidth(mBoard), rows = int(mBoard.size());
    for (int tries = 0; tries < 20; ++tries) {
        const int x = mRandom.Range(0, (width + 1) / 2), top = mRandom.Range(0, std::max(1, rows - 4));
        const auto isFree = [&](int y) {
            return y < rows && mBoard[std::size_t(y)][std::size_t(x)] == cubeSign &&
                   mBoard[std::size_t(y)][std::size_t(width - 1 - x)] == cubeSign;
        };
        if (!isFree(top) || !isFree(top + 1) || !isFree(top + 2) || !isFree(top + 3)) continue;
        for (const int column : {x, width - 1 - x})
            for (int y = 0; y < 4; ++y) mBoard[std::size_t(top + y)][std::size_t(column)] = "Q11Z"[y];
        mWords['Q'] = "rocket";
        mWords['Z'] = "bomb";
        return;
    }
}
