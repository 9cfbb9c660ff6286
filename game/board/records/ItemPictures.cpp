// Most goals look like the untouched piece; a few show what is gathered from it.
#include "game/board/records/ItemPictures.h"

#include "game/board/records/ItemKinds.h"
#include "game/board/records/ItemTraits.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <map>

namespace {

using enum EItemType;

const std::map<EItemType, const char*> pictures = {
    {none, "badge_cross"},
    {pencil_box, "pencil_box"},
    {pencil, "pencil"},
    {flyBird, "fly_bird"},
    {bear, "bear_small"},
    {cage, "cage_2"},
    {bubble, "bubble_goal"},
    {metalBox, "metal_box_1"},
    {nanGua, "nan_gua_3"},
    {smallPig, "small_pig_2"},
    {horse, "horse"},
    {candy, "candy_2"},
    {moneyBag, "money_bag_2"},
    {smallChicken, "small_chicken_3"},
    {ufo, "ufo_2"},
    {movingPig, "moving_pig"},
    {helicopter, "helicopter"},
    {virus, "virus"},
    {compass, "compass_goal"},
    {windmill, "windmill_goal"},
    {clock, "clock_2"},
    {mouse, "mouse_close"},
    {penguin, "penguin_open"},
    {snowman, "snowman_3"},
    {duck_cage, "duck"},
    {breadMachine, "bread_machine"},
    {bread, "bread"},
    {cake, "cake"},
    {bird, "bird_3"},
    {lockObj, "lock_obj_2"},
    {chains, "chains_2"},
    {coconut, "coconut_2"},
    {jelly, "jelly_4"},
    {shelf, "shelf_goal"},
    {cakeBox, "cake_box_4"},
    {can_group, "can"},
    {soda, "soda_4"},
    {flower, "flower"},
    {grass, "grass"},
    {cementWall, "cement_wall_5"},
    {smallTower, "small_tower_4"},
    {chainNet, "chain_net"},
    {bubbleBox_2_2, "hippo"},
    {colorChange_3_3, "color_change_3_3"},
    {ball, "ball"},
    {gold_element, "gold_element"},
    {ice_breaker_up, "ice_breaker_goal"},
    {ice_breaker_down, "ice_breaker_goal"},
    {ice_breaker_left, "ice_breaker_goal"},
    {ice_breaker_right, "ice_breaker_goal"},
    {grass_generator, "grass_generator"},
    {gold_box, "gold_bar"},
    {nuclear_device, "nuclear_device"},
};

// Pieces with a picture for each colour: how its name begins and ends, and the picture without a colour.
const std::map<EItemType, std::array<const char*, 3>> coloredPictures = {
    {cube, {"cube_", "", ""}},
    {balloon, {"balloon_", "", "balloon"}},
    {box, {"box_", "_2", "box_2"}},
    {paintedEggshell, {"painted_eggshell_", "", "painted_eggshell"}},
    {bowling, {"bowling_pin_", "", "bowling_pin"}},
    {magicPotion, {"magic_potion_", "", "magic_potion_any"}},
    {huoJian, {"lollipop_", "", "lollipop_any"}},
    {dieHanTa, {"toy_ring_", "", "toy_ring_any"}},
    {paint_box, {"paint_", "", "paint_any"}},
    {timeBomb, {"time_bomb_", "", "time_bomb_any"}},
};

} // namespace

std::string GetTargetSpriteName(EItemType kind, EColorType color) {
    const auto colored = coloredPictures.find(kind);
    if (colored != coloredPictures.end()) {
        const auto& [begin, end, plain] = colored->second;
        if (IsRealColor(color)) return fmt::format("{}{}{}", begin, GetName(color), end);
        return color == EColorType::autoMax && kind != cube ? fmt::format("{}any{}", begin, end) : plain;
    }
    const auto found = pictures.find(kind);
    return found == pictures.end() ? "" : found->second;
}

std::string GetTargetPicture(const LevelTarget& target) {
    std::string picture = GetTargetSpriteName(target.mItemType, target.mColor);
    const bool hasStages = picture.size() > 2 && picture.end()[-2] == '_' && picture.back() <= '9' &&
                           target.mItemType != colorChange_3_3; // there the number is the piece's size
    if (hasStages && target.mLevel > 0) picture.back() = std::min(picture.back(), char('0' + target.mLevel));
    return picture;
}

Color GetColorOfType(EColorType color) {
    static constexpr Color colors[] = {
        {209 / 255.f, 151 / 255.f, 13 / 255.f}, {251 / 255.f, 80 / 255.f, 42 / 255.f},
        {36 / 255.f, 133 / 255.f, 217 / 255.f}, {20 / 255.f, 195 / 255.f, 45 / 255.f},
        {167 / 255.f, 37 / 255.f, 196 / 255.f}, {213 / 255.f, 97 / 255.f, 4 / 255.f},
    };
    return IsRealColor(color) ? colors[int(color) - 1] : Color();
}
