// The words that levels, rules and views share. Their numbers stand in level files, so they never change.
#pragma once

#include <cstdint>

// Some names tell little of what players see:
//
//     nanGua            a melon
//     lockObj           a cake shaped like a heart
//     penguin           an igloo that holds a gem
//     clock             a hat with a rabbit in it
//     mouse             a house of cheese
//     ufo               a saucer with a pearl
//     huoJian           a stand with four lollipops
//     dieHanTa          a tower of coloured rings, which go one after another
//     soda              a jar of honey
//     bubbleBox_2_2     a tub with a hippo
//     colorChange_3_3   a fir with coloured balls
//     nuclear_device    a machine with eight test tubes
//     shelf             a rail with lamps
//
// Numbers 1 to 9 are boosters and their combinations; a combination never stands on the board.
// clang-format off
#define ITEM_TYPES(X) \
    X(none) X(rocket) X(bomb) X(colorBall) X(rocket_bomb) X(colorBall_rocket) X(colorBall_bomb) X(rocket_2) X(bomb_2) \
    X(colorBall_2) X(cube) X(balloon) X(box) X(pencil_box) X(pencil) X(bear) X(cage) X(bubble) X(metalBox) X(nanGua) \
    X(paintedEggshell) X(smallPig) X(horse) X(candy) X(moneyBag) X(smallChicken) X(ufo) X(movingPig) X(helicopter) \
    X(magicPotion) X(virus) X(compass) X(windmill) X(clock) X(penguin) X(bowling) X(snowman) X(huoJian) X(dieHanTa) \
    X(timeBomb) X(duck_cage) X(paint_box) X(big_rocket) X(breadMachine) X(bread) X(oven) X(cake) X(bird) \
    X(bubbleCannon_left) X(bubbleCannon_right) X(lockObj) X(chains) X(coconut) X(bubbleContainer) X(jelly) X(propBox) \
    X(shelf) X(birdHouse) X(flyBird) X(cakeBox) X(can_group) X(mouse) X(soda) X(flower) X(grass) X(cementWall) \
    X(smallTower) X(balloonLauncher_left) X(balloonLauncher_right) X(tortoise) X(bigDog) X(rocketBox) X(chainNet) \
    X(bubbleBox_2_2) X(colorChange_3_3) X(ball) X(ball_basket) X(gold_element) X(curtains) X(small_panda) \
    X(big_panda) X(snail) X(small_bear_2022) X(big_bear_2022) X(small_panda_2022_5_17) X(big_panda_2022_5_17) \
    X(ice_breaker_up) X(ice_breaker_down) X(ice_breaker_left) X(ice_breaker_right) X(grass_generator) X(gold_box) \
    X(nuclear_device) X(key) X(autoMax)
// clang-format on

#define ITEM_TYPE_VALUE(name) name,
enum class EItemType : std::int32_t { ITEM_TYPES(ITEM_TYPE_VALUE) };
#undef ITEM_TYPE_VALUE

// autoMax: in a target any colour, on a level's cell one that is drawn at the start.
enum class EColorType : std::int32_t { none, yellow, red, blue, green, purple, orange, autoMax };
enum class EDir : std::int32_t { none, up, right, down, left };
enum class EOpenStatus : std::int32_t { none, open, close };
enum class ERocketType : std::int32_t { horizontal, vertical, randomDir };

// Warp gates. Odd ones are entries, and the next even one is their exit.
// clang-format off
enum class TeleportId : std::int32_t {
    none, in_1, out_1, in_2, out_2, in_3, out_3, in_4, out_4, in_5, out_5, in_6, out_6, in_7, out_7, in_8, out_8,
    in_9, out_9, in_10, out_10, in_11, out_11, in_12, out_12, in_13, out_13, in_14, out_14, in_15, out_15,
};
// clang-format on
enum class TeleportKind : std::int32_t { none, tpIn, tpOut };

enum class BoardState : std::int32_t { none, running };
enum class PropMode : std::int32_t { none, hammer, rocket_v, rocket_h, bomb, rocket_cross, ferrisWheel };

// When a piece counts for its target: once at its end, at every hit, or only by the rules of its kind.
enum class ElementHitMode : std::int32_t { destroy, hit, special };
// When a piece gives its score: once at its end, or at every hit.
enum class ElementSideHitMode : std::int32_t { destroy, hit };
