// Puts boosters on a board that lie ready from the start, so that a player who looks finds out what they are for.
#include "engine/base/Choose.h"
#include "tools/levels/maker/Composer.h"
#include "tools/levels/maker/Sketch.h"

#include <algorithm>

void Composer::PlaceReady() {
    if (HasFireworks()) return; // enough of them
    for (const Part& part : mParts)
        if (!part.idea->ready.empty()) return PlaceBoosters(part.idea->ready);
}

// How many pieces a booster would hit from there.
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

// Puts two boosters in mirrored places of the upper half, where they reach much: the best of a few tries.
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

// Two boosters, Q and Z, and the cubes that keep them apart: popping these brings them together. Or Z alone, beside a
// group that makes the other one when it is tapped at the right place.
struct Opening {
    const char *first, *second;
    Sketch rows;
};
static const Opening openings[] = {
    {"rocket", "bomb", {"Q", "1", "1", "Z"}}, {"bomb", "rocket", {".Q.", "11Z"}},
    {"rocket", "rocket", {"Q.", "1.", "1Z"}}, {"", "bomb", {"333", "33Z"}},
    {"bomb", "bomb", {"Q", "1", "1", "Z"}},   {"rocket", "bomb", {".Q.", "Z11"}},
    {"rocket", "bomb", {".Z", ".1", "Q1"}},   {"", "rocket", {"33Z", "333"}},
    {"bomb", "rocket", {"Q", "1", "1", "Z"}},
};

// The board with these rows in both halves; none where something else stands, or where the halves would touch.
static std::optional<Sketch> AddTwice(Sketch board, const Sketch& rows, int top, int left) {
    const int size = GetWidth(rows), width = GetWidth(board);
    if (2 * (left + size) == width) return std::nullopt;
    for (int y = 0; y < int(rows.size()); ++y)
        for (int x = 0; x < size; ++x) {
            const char sign = rows[std::size_t(y)][std::size_t(x)];
            if (sign == anyCube) continue;
            for (const int column : {left + x, width - 1 - left - x}) {
                char& cell = board[std::size_t(top + y)][std::size_t(column)];
                if (cell != cubeSign && (cell != sign || 2 * column + 1 != width)) return std::nullopt;
                cell = sign;
            }
        }
    return board;
}

// Each finale begins with another opening. One that finds no room is tried again in the next.
void Composer::PlaceUnion() {
    if (mWords.contains('Q')) return;
    const int count = int(std::size(openings));
    for (int turn = mPlan->GetTurn(), last = turn + count; turn < last; ++turn) {
        const auto& [first, second, rows] = openings[turn % count];
        std::vector<Sketch> boards;
        for (std::size_t top = 0; top + rows.size() <= mBoard.size(); ++top)
            for (int left = 0; left + GetWidth(rows) <= (GetWidth(mBoard) + 1) / 2; ++left)
                if (auto board = AddTwice(mBoard, rows, int(top), left)) boards.push_back(*std::move(board));
        if (boards.empty()) continue;
        mBoard = ChooseFrom(boards, mRandom);
        if (*first) mWords['Q'] = first;
        mWords['Z'] = second;
        return;
    }
}
