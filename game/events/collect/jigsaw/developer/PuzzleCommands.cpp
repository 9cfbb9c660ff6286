// Gives pieces of the present jigsaw, so that a script can play it.
#include "game/app/developer/GameCommand.h"
#include "game/events/collect/jigsaw/PuzzleActivityManager.h"

static std::string GivePieces(World&, const DriverCommand::Words& words) {
    Puzzle* const picture = PuzzleActivityManager::GetInstance().GetCurrentPicture();
    if (!picture) return "there is no jigsaw now: event PuzzleActivityManager begins one";
    for (int count = std::stoi(words[0]); count > 0; --count) picture->GivePiece();
    return "";
}

static const GameCommand puzzle("puzzle", "PIECES", "gives pieces of the jigsaw", &GivePieces);
