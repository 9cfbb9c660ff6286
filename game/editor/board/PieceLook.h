// Shows pieces and covers as the game does, where no game is played: on the editor's board and in its lists.
#pragma once

#include "engine/base/Geometry.h"
#include "game/board/records/DropInfo.h"
#include "game/board/records/LevelFileCell.h"

#include <string>

class EditorBoard;
class Object;
struct CardInfo;
class Sprite;

// Places are in units of the board, from the lower left corner of the cell. What lies behind a neighbour is drawn so.
namespace PieceLook {

Sprite& AddSprite(Object& parent, const std::string& picture, Vec2 position, int sortingOrder = 0);
void AddPiece(Object& parent, const LevelFileCell& cell);
void AddCovers(Object& parent, const LevelFileCell& cell);

// These show something in a list, as large as there is room, and above its ground.
Object& AddFitted(Object& parent, const LevelFileCell& cell, float room);
void AddCard(Object& parent, const CardInfo& card, float room);
LevelFileCell Describe(const DropInfo& drop);

// Shows the board without what waits outside, as large as in the game, around the parent's pivot.
void AddBoard(Object& parent, const EditorBoard& board);
inline constexpr float boardScale = 100;

} // namespace PieceLook
