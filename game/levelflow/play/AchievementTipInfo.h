// A "+1" over the board: something was made there that counts for a weekday's task or an event.
#pragma once

#include "game/board/records/CellPos.h"

enum class AchievementTipKind {
    none,
    rocket,
    bomb,
    colorBall,
    doubleBall,
    mvoes,
    star_3,
    winAtFirst,
    rocket_Rocket,
    rocket_Bomb,
    bomb_Bomb,
    colorBall_Rocket,
    colorBall_Bomb,
    bell,
    autoMax,
};

struct AchievementTipInfo {
    AchievementTipKind Kind = AchievementTipKind::none;
    int Count = 0;
    CellPos Cell;
};
