// Rows of signs, a sign a cell: boards before they have words.
#pragma once

#include "tools/levels/maker/Ideas.h"

constexpr char hole = '-', cubeSign = '*', anyCube = '.', covered = 'm';

int GetWidth(const Sketch& sketch);
Sketch Narrow(Sketch sketch, int width); // takes out of the middle, so it stays symmetrical
bool IsWide(const Sketch& sketch);       // no row has a foot of fewer than three cells
std::string GetOutline(const Sketch& sketch);
int CountPieces(const Design& design, char sign = 'M'); // its second kind included, and signs of its own
int CountBelow(const Sketch& sketch, std::size_t row, std::size_t column); // cells, without holes
int CountCells(const Sketch& sketch, std::size_t column);
bool IsEven(const Sketch& sketch);       // both halves have their holes and pieces in the same places
int GetLook(const Sketch& sketch);       // the same for grounds that nobody would tell apart at once
bool StandsOnLegs(const Sketch& sketch); // its last row has a gap
bool IsPiece(char sign);                 // a letter of one of the pieces that the level is about
bool Has(const Sketch& sketch, char sign);
bool HavePiecesMet(const Sketch& sketch);                // two of them lie side by side
bool IsPicture(const Sketch& sketch);                    // of painted cubes
bool HasPieces(const Sketch& sketch, int top, int rows); // or painted cubes
void DropEmptyRows(Sketch& sketch);
void Replace(Sketch& sketch, char sign, char by);
Sketch MakeFull(int width, int rows); // cubes only
void Append(Sketch& sketch, const Sketch& rows);
