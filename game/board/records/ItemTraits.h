// Answers small questions on kinds, colours and directions. What differs from kind to kind stands in ItemKinds.cpp.
#pragma once

#include "game/board/records/CellPos.h"
#include "game/board/records/ItemTypes.h"

constexpr bool IsIceBreaker(EItemType kind) {
    return kind >= EItemType::ice_breaker_up && kind <= EItemType::ice_breaker_right;
}

// What a tap on a group of so many cubes leaves: a booster, or none.
constexpr EItemType GetBoosterFor(int groupSize) {
    if (groupSize >= 9) return EItemType::colorBall;
    if (groupSize >= 7) return EItemType::bomb;
    return groupSize >= 5 ? EItemType::rocket : EItemType::none;
}

// The step from an ice breaker to the next cell of its track.
constexpr CellPos GetTrackStep(EItemType iceBreaker) {
    constexpr CellPos steps[] = {{0, -1}, {0, 1}, {1, 0}, {-1, 0}}; // in the order of the four kinds
    return steps[int(iceBreaker) - int(EItemType::ice_breaker_up)];
}

// One of the six that a cube can have.
constexpr bool IsRealColor(EColorType color) { return color >= EColorType::yellow && color <= EColorType::orange; }

constexpr EDir TurnClockwise(EDir dir) { return dir == EDir::left ? EDir::up : EDir(int(dir) + 1); }
