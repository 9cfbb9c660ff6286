// Where pieces fall: through gates, over holes, and whichever way gravity points.
#include "game/board/FallPaths.h"

#include <gtest/gtest.h>

#include <string>

namespace {

// Rows from the top: + is a cell, - a hole, a to c are entries, and A to C their exits.
Board MakeBoard(const std::vector<std::string>& rows) {
    Board board;
    board.mBorder = {0, int(rows[0].size()) - 1, 0, int(rows.size()) - 1};
    // Rows are written from the top, but y counts from the bottom: of four rows, y = 0 reads
    // rows[3].
    const auto getSign = [&](int x, int y) { return rows[rows.size() - 1 - std::size_t(y)][std::size_t(x)]; };
    for (int x = 0; x <= board.mBorder.mMaxX; ++x)
        for (int y = 0; y <= board.mBorder.mMaxY; ++y) {
            const char sign = getSign(x, y);
            if (sign == '-') continue;
            CellData cell;
            cell.mX = x, cell.mY = y;
            if (std::isalpha(sign)) cell.mTeleportKind = std::islower(sign) ? TeleportKind::tpIn : TeleportKind::tpOut;
            // An entry looks for the capital of its own letter on the whole board. If there is
            // none, the exit keeps its default, as the case of an entry without exit needs.
            for (int exitX = 0; exitX <= board.mBorder.mMaxX; ++exitX)
                for (int exitY = 0; exitY <= board.mBorder.mMaxY; ++exitY)
                    if (std::islower(sign) && getSign(exitX, exitY) == std::toupper(sign))
                        cell.mTeleportExit = {exitX, exitY};
            // The grid holds only a pointer, so the board has to keep the cell itself, which would
            // otherwise be gone after this round.
            board.mCellGrid.Set(x, y, &board.Keep(cell));
        }
    return board;
}

// Each cell becomes two digits, x and then y, which is clear only as long as both stay below 10.
std::string Show(const std::vector<FallPath>& paths) {
    std::string text;
    for (const FallPath& path : paths) {
        for (const CellPos cell : path) text += std::to_string(cell.mX) + std::to_string(cell.mY) + " ";
        text += "| ";
    }
    return text;
}

} // namespace

TEST(FallPaths, LeadThroughGatesAndOverHoles) {
    // In the gate case the left column goes from 03 into the entry at 02, comes out at 11 and ends
    // at 10. The right column stops at 12, above the exit, and the cells below the entry belong to
    // no path. A ring ends where it would meet a cell it already has.
    const struct {
        const char* what;
        std::vector<std::string> rows;
        EDir gravity;
        const char* paths;
    } cases[] = {
        {"a hole", {"++", "-+", "++"}, EDir::down, "02 00 | 12 11 10 | "},
        {"a gate", {"++", "a+", "+A", "++"}, EDir::down, "03 02 11 10 | 13 12 | "},
        {"an entry without exit", {"+", "a", "+"}, EDir::down, "02 01 | "},
        {"a ring of gates", {"+B", "aA", "+b"}, EDir::down, "02 01 11 10 12 | "},
        {"up", {"++", "++"}, EDir::up, "00 01 | 10 11 | "},
        {"right", {"++", "++"}, EDir::right, "00 10 | 01 11 | "},
        {"left", {"++", "++"}, EDir::left, "10 00 | 11 01 | "},
    };
    for (const auto& [what, rows, gravity, paths] : cases)
        EXPECT_EQ(Show(BuildFallPaths(MakeBoard(rows), gravity)), paths) << what;
}
