// Reads and writes levels as drawings made of text, for everybody who makes them by hand: the first levels, benchmarks
// and tests.
//
//     moves 25
//     scores 1000 2000 3000
//     goal cube red 30               a colour may be missing but for cubes, and so may the count
//     drop cube red 100              a row of the drop table with its weight
//     drop candy level 2 5           a piece that is weaker or stronger than level 1 falls in too
//     hard 1                         1 stands in the table of hard levels, 2 is very hard
//     easier 3 27                    a player who has failed three times gets 27 moves
//     guide helper propBox horse     the fox says a text of guides.txt that many levels share, and these pieces shine
//     early 3                        so many moves draw only from the first three rows
//     B = box red level 2            a word for the drawing: a piece and what covers it
//     C = cube cage 1
//     board                          the top row first; words stand apart
//     r r B *                        y r b g p o are cubes, * is one of any colour
//     C . . -                        . is an empty cell, - a hole
//
// `above` draws what waits to fall in, `below` the later pages. `at 46 45` says where the lower left cell lies on the
// grid; that place is the one of the level editor, and the default. A # begins a comment.
//
// Words for a piece: its kind and colour; level, size and timer with a number; a direction, open, close, horizontal,
// vertical. For what covers it: cage, chains, grass, net and bubble, with or without a number; gate in_1.
#pragma once

#include "game/board/level/LevelFile.h"

#include <optional>
#include <string>
#include <string_view>

// What a drawing says for the tables of all levels.
struct LevelNotes {
    int hardness = 0;
    std::vector<std::pair<int, int>> easier; // from so many fails on, so many moves
    std::string guide;                       // a text, and what shines meanwhile

    bool operator==(const LevelNotes&) const = default;
};

std::optional<LevelFile> ReadLevelText(std::string_view text, std::string& fault);
LevelNotes ReadLevelNotes(std::string_view text);   // of a drawing that can be read
LevelFile MakeEasier(LevelFile level, int moves);   // as the line `easier` says: no time bomb ends it
int GetCalmTimer(int moves);                        // of a time bomb that never goes off, even if some moves are bought
LevelFile DrawLevel(std::string_view text);         // for a text that stands in the code: throws what is wrong with it
std::string WriteLevelText(const LevelFile& level); // such a drawing, or an empty text when there is no board
