// Gives pieces of the present jigsaw, so that a script can play it.
#include "engine/developer/Driver.h"
#include "game/events/collect/jigsaw/PuzzleActivityManager.h"

static std::string GivePieces(World&, const DriverCommand::Words& words) {
    Puzzle* const picture = PuzzleActivityManager::GetInstance().GetCurrentPicture();
    if (!picture) return "there is no jigsaw now: event PuzzleActivityManager begins one";
    for (int count = std::stoi(words[0]); count > 0; --count) picture->GivePiece();
    return "";
}

static const DriverCommand puzzle("puzzle", "PIECES", &GivePieces);
