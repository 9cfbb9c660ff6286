/*
 * Measures, compares and reshapes boards that are still rows of characters, where '-' is a hole,
 * '*' a cube and most other signs are pieces or painted cubes. The functions share no state: they
 * work on what they are given, and those that take a sketch by plain reference change it in place.
 * Rows must all be equally long, since the first one stands for the width and columns are looked
 * up without a check.
 */
#include "tools/levels/maker/Sketch.h"

#include <algorithm>

int GetWidth(const Sketch& sketch) { return sketch.empty() ? 0 : int(sketch.front().size()); }

Sketch Narrow(Sketch sketch, int width) {
    for (; GetWidth(sketch) > width && !sketch.empty();) {
        // An odd width loses its middle column, an even one the column left of the centre: 7 loses
        // column 3, then 6 loses column 2. A row that reads the same both ways still does after
        // each step.
        const int now = GetWidth(sketch);
        for (std::string& row : sketch)
            if (now % 2 == 1) row.erase(std::size_t(now / 2), 1);
            else row.erase(std::size_t(now / 2 - 1), 1);
        // A row whose only cells stood in the middle may be all holes by now.
        DropEmptyRows(sketch);
    }
    return sketch;
}

bool IsWide(const Sketch& sketch) {
    for (const std::string& row : sketch)
        for (std::size_t start = row.find(cubeSign), end; start != row.npos; start = row.find(cubeSign, end)) {
            // A run goes from a cube to the next hole or the end of the row, so "***-**" fails
            // because of its second run of two.
            end = std::min(row.find(hole, start), row.size());
            if (end - start < 3) return false;
        }
    // Three rows or more never pass, however long their runs are.
    return sketch.size() < 3;
}

std::string GetOutline(const Sketch& sketch) {
    std::string outline;
    for (const std::string& row : sketch) {
        for (const char sign : row) outline += sign == hole ? hole : cubeSign;
        // The line breaks keep boards apart that have the same cells in rows of another length.
        outline += '\n';
    }
    return outline;
}

int CountPieces(const Design& design, char sign) {
    const auto counts = [&](char other) {
        return other == sign || (sign == 'M' && (other == 'N' || design.words.contains(other)));
    };
    int count = 0;
    for (const std::string& row : design.rows) count += int(std::ranges::count_if(row, counts));
    return count;
}

int CountBelow(const Sketch& sketch, std::size_t row, std::size_t column) {
    return int(std::count_if(sketch.begin() + std::ptrdiff_t(row) + 1, sketch.end(),
                             [&](const std::string& cells) { return cells[column] != hole; }));
}

int CountCells(const Sketch& sketch, std::size_t column) {
    return int(std::ranges::count_if(sketch, [&](const std::string& row) { return row[column] != hole; }));
}

bool IsEven(const Sketch& sketch) {
    const auto getKind = [](char sign) {
        // Plain and painted cubes are of one kind, so a picture in two colours can be even
        // although its colours aren't mirrored.
        return sign == hole ? 0 : sign == cubeSign || (sign >= '1' && sign <= '4') ? 1 : 2;
    };
    return std::ranges::all_of(sketch, [&](const std::string& row) {
        return std::equal(row.begin(), row.end(), row.rbegin(),
                          [&](char one, char other) { return getKind(one) == getKind(other); });
    });
}

int GetLook(const Sketch& sketch) {
    if (Has(sketch, 'a')) return 0;
    if (Has(sketch, 'B') || Has(sketch, 'X')) return 1;
    const int width = GetWidth(sketch), middle = width / 2;
    int left = width, height = 0;
    bool isInMiddle = false;
    for (const std::string& row : sketch) {
        const std::size_t first = row.find_first_not_of({hole, cubeSign});
        if (first == row.npos) continue;
        left = std::min(left, int(first)), ++height;
        isInMiddle |= row[std::size_t(middle)] != hole && row[std::size_t(middle)] != cubeSign;
    }
    if (!IsEven(sketch)) return 2 + (left > 1);
    // Even boards get 4 to 11. Signs that begin at column 2, fill the middle and take three rows
    // give 4 + 2 + 1 + 4 = 11; uneven boards got 2 or 3 above.
    return 4 + 2 * (left > 1) + isInMiddle + 4 * (height > 2);
}

bool StandsOnLegs(const Sketch& sketch) {
    const std::string& last = sketch.back();
    const std::size_t first = last.find_first_not_of(hole);
    // Holes at either end don't count, only one between the first and the last cell. The sketch
    // must have a row.
    return last.find(hole, first) < last.find_last_not_of(hole);
}

bool IsPiece(char sign) { return std::string_view("MNKLJH").find(sign) != std::string_view::npos; }

bool Has(const Sketch& sketch, char sign) {
    return std::ranges::any_of(sketch, [&](const std::string& row) { return row.find(sign) != row.npos; });
}

bool HavePiecesMet(const Sketch& sketch) {
    for (std::size_t y = 0; y < sketch.size(); ++y)
        for (std::size_t x = 0; x < sketch[y].size(); ++x) {
            if (!IsPiece(sketch[y][x])) continue;
            // Looking left and up is enough, as each pair of neighbours is seen from its right or
            // lower cell.
            if (x > 0 && IsPiece(sketch[y][x - 1])) return true;
            if (y > 0 && IsPiece(sketch[y - 1][x])) return true;
        }
    return false;
}

bool IsPicture(const Sketch& sketch) {
    constexpr int fewest = 5; // fewer are a pair that waits between two boosters
    int count = 0;
    for (const std::string& row : sketch) count += int(std::ranges::count(row, '1') + std::ranges::count(row, '2'));
    return count >= fewest;
}

bool HasPieces(const Sketch& sketch, int top, int rows) {
    // The rows from top on must all exist; nothing is cut to the size of the sketch.
    return std::ranges::any_of(sketch.begin() + top, sketch.begin() + top + rows, [](const std::string& row) {
        return row.find_first_not_of({hole, cubeSign}) != row.npos;
    });
}

void DropEmptyRows(Sketch& sketch) {
    std::erase_if(sketch, [](const std::string& row) { return row.find_first_not_of(hole) == row.npos; });
}

void Replace(Sketch& sketch, char sign, char by) {
    for (std::string& row : sketch) std::ranges::replace(row, sign, by);
}

Sketch MakeFull(int width, int rows) {
    return Sketch(std::size_t(std::max(0, rows)), std::string(std::size_t(width), cubeSign));
}

// The two must be different objects, as a container can't insert a range of its own elements.
void Append(Sketch& sketch, const Sketch& rows) { sketch.insert(sketch.end(), rows.begin(), rows.end()); }
