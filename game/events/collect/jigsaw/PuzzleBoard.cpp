#include "game/events/collect/jigsaw/PuzzleBoard.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(PuzzlePiece);
COMPONENT(PuzzleBoard);

static constexpr float tile = 130;

void PuzzlePiece::SetPiece(const Puzzle& puzzle, int piece) {
    mPiece = piece;
    mMask->picture = fmt::format("jigsaw_{}", puzzle.GetInfo().outlines[std::size_t(piece)]);
    mLip->picture = mMask->picture;
    mImage->picture = puzzle.GetPicture();
    mImage->GetObject().position = Vec2{} - PuzzleBoard::GetPlace(piece);
}

void PuzzleBoard::Show(const Puzzle& puzzle) {
    mContent->DestroyChildren();
    mImageDecolor->picture = puzzle.GetPicture();
    mImageDecolor->grey = puzzle.IsAllPlaced() ? 0 : 1;
    if (puzzle.IsAllPlaced()) return;
    for (const int piece : puzzle.GetPlacedPieces()) MakePiece(puzzle, piece).position = GetPlace(piece);
}

Object& PuzzleBoard::MakePiece(const Puzzle& puzzle, int piece) {
    Object& made = *(*mPieceTemplate)->Make(*mContent);
    made.Get<PuzzlePiece>()->SetPiece(puzzle, piece);
    made.SetActive(true);
    return made;
}

Vec2 PuzzleBoard::GetPlace(int piece) {
    constexpr float half = float(Puzzle::Side - 1) / 2;
    return Vec2{float(piece / Puzzle::Side) - half, float(piece % Puzzle::Side) - half} * tile;
}

int PuzzleBoard::GetCell(Vec2 point) {
    const auto count = [](float way) { return std::clamp(int(way / tile + Puzzle::Side / 2.f), 0, Puzzle::Side - 1); };
    return count(point.x) * Puzzle::Side + count(point.y);
}
