#include "game/levelflow/start/BoosterPlacing.h"

#include "game/board/GamePlay.h"
#include "game/board/records/BoardSpace.h"

#include <algorithm>

static bool IsTooClose(const ItemData& cube, const std::vector<CellPos>& used) {
    return std::ranges::any_of(
        used, [&](CellPos cell) { return std::abs(cell.mX - cube.mX) + std::abs(cell.mY - cube.mY) < 2; });
}

std::vector<CellPos> ChooseBoosterCells(int count, std::vector<CellPos>& used) {
    GamePlay& game = *GamePlay::GetInstance();
    std::vector<ItemData*> cubes = game.GetElementsOfKind(EItemType::cube, false, false, false);
    std::vector<CellPos> chosen;
    for (; count > 0 && !cubes.empty(); --count) {
        int index = 0, draws = 0;
        do index = game.GetRandom().Range(0, int(cubes.size()));
        while (++draws < 5 && IsTooClose(*cubes[std::size_t(index)], used));
        const CellPos cell{cubes[std::size_t(index)]->mX, cubes[std::size_t(index)]->mY};
        chosen.push_back(cell);
        used.push_back(cell);
        cubes.erase(cubes.begin() + index);
    }
    return chosen;
}

Vec2 GetCanvasPoint(CellPos cell) { return GamePlay::GetInstance()->GetObject().ToCanvas(GetCentre(cell.mX, cell.mY)); }

void PlaceBooster(CellPos cell, EItemType booster) {
    GamePlay& game = *GamePlay::GetInstance();
    game.ReplaceCellContent(cell.mX, cell.mY, booster, game.ChooseDropColor(), true, false);
    PlaySound("qv_sound_create");
}
