// The names are fixed: templates, pictures and tools use them.
#include "game/board/elements/ElementTemplates.h"

#include <map>

using enum EItemType;

// Kinds whose look doesn't depend on anything but the kind.
static const std::map<EItemType, ElementTemplate> templates = {
    {cube, {"CubeElement", "CubeElement"}},
    {balloon, {"BalloonElement", "BalloonElement"}},
    {pencil_box, {"PencilBoxElement", "PencilBoxElement"}},
    {cage, {"CageElement", "CageElement"}},
    {metalBox, {"MetalBoxElement", "MetalBoxElement"}},
    {nanGua, {"NanGuaElement", "NanGuaElement"}},
    {paintedEggshell, {"PaintedEggshellElement", "PaintedEggshellElement"}},
    {smallPig, {"SmallPigElement", "SmallPigElement"}},
    {horse, {"HorseElement", "HorseElement"}},
    {candy, {"CandyElement", "CandyElement"}},
    {moneyBag, {"MoneyBagElement", "MoneyBagElement"}},
    {smallChicken, {"SmallChickenElement", "SmallChickenElement"}},
    {ufo, {"UfoElement", "UfoElement"}},
    {movingPig, {"MovingPigElement", "MovingPigElement"}},
    {helicopter, {"HelicopterElement", "HelicopterElement"}},
    {magicPotion, {"MagicPotionElement", "MagicPotionElement"}},
    {virus, {"VirusElement", "VirusElement"}},
    {compass, {"CompassElement", "CompassElement"}},
    {windmill, {"WindmillElement", "WindmillElement"}},
    {clock, {"ClockElement", "ClockElement"}},
    {penguin, {"PenguinElement", "PenguinElement"}},
    {bowling, {"BowlingElement", "BowlingElement"}},
    {snowman, {"SnowmanElement", "SnowmanElement"}},
    {huoJian, {"HuoJianElement", "HuoJianElement"}},
    {dieHanTa, {"DieHanTaElement", "DieHanTaElement"}},
    {timeBomb, {"TimeBombElement", "TimeBombElement"}},
    {duck_cage, {"DuckCageElement", "DuckCageElement"}},
    {paint_box, {"PaintBoxElement", "PaintBoxElement"}},
    {big_rocket, {"BigRocketElement", "BigRocketElement"}},
    {breadMachine, {"BreadMachineElement", "BreadMachineElement"}},
    {bread, {"BreadElement", "BreadElement"}},
    {oven, {"OvenElement", "OvenElement"}},
    {bird, {"BirdElement", "BirdElement"}},
    {lockObj, {"LockObjElement", "LockObjElement"}},
    {coconut, {"CoconutElement", "CoconutElement"}},
    {bubbleContainer, {"BubbleContainerElement", "BubbleContainerElement"}},
    {jelly, {"JellyElement", "JellyElement"}},
    {propBox, {"PropBoxElement", "PropBoxElement"}},
    {shelf, {"ShelfElement", "ShelfElement"}},
    {birdHouse, {"BirdHouseElement", "BirdHouseElement"}},
    {cakeBox, {"CakeBoxElement", "CakeBoxElement"}},
    {can_group, {"CanGroupElement", "CanGroupElement"}},
    {mouse, {"MouseElement", "MouseElement"}},
    {soda, {"SodaElement", "SodaElement"}},
    {flower, {"FlowerElement", "FlowerElement"}},
    {smallTower, {"SmallTowerElement", "SmallTowerElement"}},
    {tortoise, {"TortoiseElement", "TortoiseElement"}},
    {rocketBox, {"RocketBoxElement", "RocketBoxElement"}},
    {bubbleBox_2_2, {"BubbleBox_2_2_Element", "BubbleBox_2_2_Element"}},
    {colorChange_3_3, {"ColorChange_3_3_Element", "ColorChange_3_3_Element"}},
    {grass_generator, {"GrassGeneratorElement", "GrassGeneratorElement"}},
    {gold_box, {"GoldBoxElement", "GoldBoxElement"}},
    {nuclear_device, {"NuclearDeviceElement", "NuclearDeviceElement"}},
    {bomb, {"BombElement", "BombElement"}},
    {box, {"WoodBoxElement", "WoodBoxElement"}},
    {cementWall, {"CementWall", "CementWall"}},
    {ball, {"BallElement", "BallElement"}},
    {ball_basket, {"BallBasketElement", "BallBasketElement"}},
    {gold_element, {"GoldElement", "GoldElement"}},
    {bubbleCannon_left, {"BubbleCannon_L_Element", "BubbleCannon_LR_Element"}},
    {bubbleCannon_right, {"BubbleCannon_R_Element", "BubbleCannon_LR_Element"}},
    {balloonLauncher_left, {"BalloonLauncherElement_Left", "BalloonLauncherElement"}},
    {balloonLauncher_right, {"BalloonLauncherElement_Right", "BalloonLauncherElement"}},
    {ice_breaker_up, {"IceBreakerElement", "IceBreakerElement"}},
    {ice_breaker_down, {"IceBreakerElement", "IceBreakerElement"}},
    {ice_breaker_left, {"IceBreakerElement", "IceBreakerElement"}},
    {ice_breaker_right, {"IceBreakerElement", "IceBreakerElement"}},
};

static const ElementTemplate colorBalls[] = {
    {"ColorBallElement_Yellow", "ColorBallElement"}, {"ColorBallElement_Red", "ColorBallElement"},
    {"ColorBallElement_Blue", "ColorBallElement"},   {"ColorBallElement_Green", "ColorBallElement"},
    {"ColorBallElement_Purple", "ColorBallElement"}, {"ColorBallElement_Orange", "ColorBallElement"},
};

const ElementTemplate& GetElementTemplate(const ItemData& item) {
    static const ElementTemplate bigBear{"BigBearElement", "BigBearElement"};
    static const ElementTemplate smallBear{"SmallBearElement", "SmallBearElement"};
    static const ElementTemplate horizontal{"RocketElementH", "RocketElement"};
    static const ElementTemplate vertical{"RocketElementV", "RocketElement"};
    static const ElementTemplate unknown{"ItemElement", "ItemElement"};
    if (item.mItemType == bear) return item.mSize == 2 ? bigBear : smallBear;
    if (item.mItemType == rocket) return item.mRocketType == ERocketType::vertical ? vertical : horizontal;
    if (item.mItemType == colorBall) {
        const auto color = unsigned(item.mColor) - unsigned(EColorType::yellow);
        return colorBalls[color < 6 ? color : 0];
    }
    const auto found = templates.find(item.mItemType);
    return found == templates.end() ? unknown : found->second;
}
