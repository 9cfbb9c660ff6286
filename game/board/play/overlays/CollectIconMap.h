// Finds the icon that flies to the counter when a piece is collected.
#pragma once

#include "game/board/records/ItemTypes.h"

// clang-format off
enum class CollectIconKind {
    // The values are indices into the list behind GetCollectIcon. This one has to stay 0, as
    // unknown kinds fall back to it.
    none,
    // Each coloured family must be unbroken and begin with yellow, because kinds are found by
    // adding to its first one.
    element_Yellow, element_Red, element_Blue, element_Green, element_Purple, element_Orange,
    // The small bears follow the values of EDir.
    bigBear, smallBear_1, smallBear_2, smallBear_3, smallBear_4, smallBear_5,
    hotAirBalloon, windmill, snowman, smallChicken, duck_cage,
    bowling_NoColor, bowling_Yellow, bowling_Red, bowling_Blue, bowling_Green, bowling_Purple, bowling_Orange,
    lollipop_Yellow, lollipop_Red, lollipop_Blue, lollipop_Green, lollipop_Purple, lollipop_Orange,
    dieHanTa_Yellow, dieHanTa_Red, dieHanTa_Blue, dieHanTa_Green, dieHanTa_Purple, dieHanTa_Orange,
    paintBox_Yellow, paintBox_Red, paintBox_Blue, paintBox_Green, paintBox_Purple, paintBox_Orange,
    pencil, bread, magicRabit, cake, bird, gemstone, jelly, flyBird, cakeBox, movingPig, mouse, smallPig, ball,
    gold_element, gold_box,
    // One past the last icon: 58, the length of the list.
    autoMax,
};
// clang-format on

class CollectIconMap {
public:
    // Size and direction count only for bears.
    static CollectIconKind GetIcon(EItemType kind, EColorType color, int size, EDir dir);
};
