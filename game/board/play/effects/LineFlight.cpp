#include "game/board/play/effects/LineFlight.h"

#include "game/board/records/BoardSpace.h"

#include <algorithm>

void LineFlight::SetOut(EDir direction, float speed, int strength) {
    mDirection = direction;
    mSpeed = speed;
    mStrength = strength;
    constexpr const char* looks[] = {"", "up", "right", "down", "left"};
    for (int i = 1; i < 5; ++i)
        if (Object* const look = GetObject().Find(looks[i])) look->SetActive(i == int(direction));
}

void LineFlight::OnUpdate() {
    constexpr float longestStep = cellSize * 0.8f; // or it would jump over cells
    const float step = std::min(mSpeed / 60, longestStep);
    Vec2& position = GetObject().position;
    position += GetVector(mDirection) * step;

    const CellPos cell = GetCellAt(position);
    if (mHasLeft) return;
    if (!Game().mBorder.Contains(cell.mX, cell.mY)) {
        mHasLeft = true;
        return OnLeftBoard();
    }
    if (cell == mLastCell) return;
    mLastCell = cell;
    Game().HitCell(cell.mX, cell.mY, mStrength);
}
