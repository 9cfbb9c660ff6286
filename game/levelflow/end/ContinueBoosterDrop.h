// Drops the boosters onto the board that come with more moves. Until the last has landed, the board is locked.
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"
#include "game/board/records/ItemTypes.h"

#include <vector>

class ContinueBoosterDrop : public Component {
public:
    static void Drop(int rockets, int bombs, int colorBalls);

private:
    Routine Run();

    std::vector<EItemType> mBoosters;
};
