// The things that the weekday's task may count.
#pragma once

enum class EveryDayTaskType {
    createRocket,
    winAtFirst,
    createBomb,
    movesCount,
    createColorBall,
    getStar_3,
    doubleBall,
    rocket_Rocket,
    rocket_Bomb,
    bomb_Bomb,
    colorBall_Rocket,
    colorBall_Bomb,
    autoMax,
};
