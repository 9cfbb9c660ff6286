// Shows and plays what is seen and heard when something breaks.
#include "engine/scene/Tween.h"
#include "game/app/GameLog.h"
#include "game/board/GamePlay.h"
#include "game/board/SoundThrottle.h"
#include "game/board/play/EffectNames.h"
#include "game/board/records/BoardSpace.h"

#include <algorithm>
#include <initializer_list>

namespace {

using enum EItemType;

constexpr int any = -1;

// The first row that has the kind and the stage counts. For * and + in an effect's name see GetEffectName.
struct Burst {
    std::initializer_list<EItemType> kinds;
    int stage;
    const char* effect;
    const char* sound;
    float lowered = 0, scale = 1;
};

const Burst bursts[] = {
    {{cube, timeBomb}, any, "mEffect_Cube_+", ""},
    {{balloon}, any, "mEffect_Balloon_*", "qv_sound_qiqiu"},
    {{box}, 0, "mEffect_Box_*", "qv_sound_box"},
    {{box}, any, "mEffect_Box_Ribbon", "qv_sound_box"},
    {{cage}, 0, "mEffect_Cage_1", "qv_sound_cage_destroy"},
    {{cage}, 1, "mEffect_Cage_2", "qv_sound_cage_destroy"},
    {{cage}, any, "", "qv_sound_cage_destroy"},
    {{bubble}, any, "mEffect_Bubble", ""},
    {{metalBox}, any, "mEffect_MetalBox", ""},
    {{nanGua}, 0, "mEffect_Watermelon_1", "qv_sound_Watermelon01_02"},
    {{nanGua}, 1, "mEffect_Watermelon_2", "qv_sound_Watermelon01_02"},
    {{nanGua}, 2, "mEffect_Watermelon_3", "qv_sound_Watermelon01_02"},
    {{paintedEggshell}, 0, "mEffect_PaintedEgg_*", "sound_egg_roll_1"},
    {{paintedEggshell}, 1, "mEffect_PaintedEgg_*", "sound_egg_roll_2"},
    {{paintedEggshell}, any, "mEffect_PaintedEgg_*", ""},
    {{smallPig}, 0, "", "qv_alien"},
    {{horse}, any, "mEffect_Horse", ""},
    {{candy}, 0, "mEffect_Candy_1", ""},
    {{candy}, 1, "mEffect_Candy_2", "qv_sound_candy_destroy"},
    {{moneyBag}, 0, "mEffect_Purse_1", "qv_sound_box"},
    {{moneyBag}, 1, "mEffect_Purse_2", "qv_sound_box"},
    {{smallChicken}, 0, "mEffect_f_egg_1", "qv_sound_egg"},
    {{smallChicken}, 1, "mEffect_f_egg_2", "qv_sound_egg"},
    {{smallChicken}, 2, "mEffect_f_egg_3", "qv_sound_egg"},
    {{ufo}, 0, "mEffect_TaiDeng", "sound_pearl_1"},
    {{ufo}, 1, "", "sound_pearl_2"},
    {{movingPig}, any, "", "qv_sound_movingPig"},
    {{magicPotion}, any, "mEffect_MagicPotion_+", "qv_sound_potion"},
    {{virus}, any, "mEffect_Virus", ""},
    {{compass}, any, "mEffect_Compass", "qv_sound_compassDown"},
    {{clock, mouse}, 0, "mEffect_Diglett_Destroy", "qv_sound_xiaoniaobaoshi_02"},
    {{penguin}, 0, "mEffect_GemStoneBox_Destroy", "qv_sound_box"},
    {{penguin}, any, "", "qv_sound_box"},
    {{snowman}, 0, "", "qv_sound_snowman_01"},
    {{snowman}, 1, "mEffect_Snowman_1", "qv_sound_box"},
    {{snowman}, 2, "mEffect_Snowman_2", "qv_sound_box"},
    {{huoJian}, any, "", "qv_huojianGroup"},
    {{dieHanTa}, 0, "mEffect_DieHanTa_Destroy", "qv_sound_oven_destroy"},
    {{paint_box}, 0, "mEffect_PaintBox_Destroy", "qv_sound_oven_destroy"},
    {{can_group}, 0, "mEffect_CanGroup_Destroy", "qv_sound_oven_destroy"},
    {{bubbleBox_2_2}, 0, "mEffect_BubbleBox_2_2_Destroy", "qv_sound_oven_destroy"},
    {{colorChange_3_3}, 0, "mEffect_ColorChange_3_3_Destroy", "qv_sound_oven_destroy"},
    {{duck_cage}, 0, "mEffect_DuckCage_2", "qv_sound_duck"},
    {{duck_cage}, 1, "mEffect_DuckCage_1", ""},
    {{oven}, any, "mEffect_Oven_Destroy", ""},
    {{bird}, 0, "", ""},
    {{bird}, any, "mEffect_Bird_Destroy", "qv_sound_box"},
    {{lockObj}, 0, "mEffect_HeartShapeCake_Destroy_1", "qv_sound_box"},
    {{lockObj}, 1, "mEffect_HeartShapeCake_Destroy_2", "sound_heart_cake"},
    {{chains}, any, "mEffect_Chains_Destroy", "qv_sound_chain_destroy"},
    {{coconut}, any, "mEffect_Coconut_Destroy", ""},
    {{bubbleContainer}, any, "mEffect_BubbleContainer_Destroy", ""},
    {{jelly}, any, "mEffect_Jelly_Destroy", ""},
    {{birdHouse}, any, "mEffect_BirdHouse_Destroy", ""},
    {{propBox}, any, "mEffect_PropBox_Destroy", "qv_sound_propBox_destroy"},
    {{shelf}, 0, "mEffect_Shelf_Destroy", ""},
    {{shelf}, 1, "mEffect_Shelf_Light_Destroy", ""},
    {{cakeBox}, 1, "mEffect_CakeBox_1", "qv_sound_cakeBox_destroy"},
    {{cakeBox}, 2, "mEffect_CakeBox_2", "qv_sound_cakeBox_destroy"},
    {{cakeBox}, 3, "mEffect_CakeBox_3", "qv_sound_cakeBox_destroy"},
    {{soda}, 0, "mEffect_Soda_Destroy", "qv_sound_oven_destroy"},
    {{soda}, any, "mEffect_Soda_Destroy", ""},
    {{flower}, any, "mEffect_Flower_Destroy", "qv_sound_flower"},
    {{grass}, any, "mEffect_Grass", "sound_grass_destroy"},
    {{cementWall}, 0, "mEffect_CementWall_Destroy", "sound_cement_destroy", 0.11f},
    {{cementWall}, any, "mEffect_CementWall_Hit", "sound_cement_hit", 0.11f},
    {{smallTower}, 0, "mEffect_Tower_Destroy", "qv_sound_box", 0.09f, 0.69f},
    {{smallTower}, any, "", "qv_sound_box"},
    {{rocketBox}, 1, "mEffect_RocketBox_Destroy", "qv_sound_box"},
    {{chainNet}, any, "mEffect_ChainNet", "qv_sound_chain_destroy"},
    {{ball_basket}, any, "mEffect_BallBasket_Destroy", ""},
    {{gold_element}, any, "", "sound_gold_element_collect"},
    {{grass_generator}, any, "mEffect_Grass_Generator_Destroy", "qv_sound_box"},
    {{gold_box}, 0, "mEffect_GoldBox_Destroy", ""},
    {{gold_box}, 6, "mEffect_GoldBox_Cover_Destroy", ""},
};

const Burst* FindBurst(EItemType kind, int stage) {
    const auto fits = [&](const Burst& burst) {
        return std::ranges::find(burst.kinds, kind) != burst.kinds.end() &&
               (burst.stage == any || burst.stage == stage);
    };
    const auto found = std::ranges::find_if(bursts, fits);
    return found == std::end(bursts) ? nullptr : found;
}

} // namespace

void GamePlay::PlayDestroyEffect(EItemType kind, EColorType color, int size, int x, int y, int stage) {
    if (!hasLooks) return;
    if (kind == box && color == EColorType::none) stage = 0; // no ribbon around it
    const Burst* const burst = FindBurst(kind, stage);
    if (!burst) return;
    PlayEffect(GetEffectName(burst->effect, color), GetCentre(x, y, size) - Vec2{0, burst->lowered}, 3, burst->scale);
    if (*burst->sound) PlaySound(burst->sound);
    if (kind == grass_generator) PlaySound("sound_grass_destroy");
    if (kind == gold_box && stage == 0) SoundThrottle::GetInstance().Play("qv_sound_oven_destroy", 0.1f);
    if (kind == gold_box && stage == 6) SoundThrottle::GetInstance().Play("sound_gold_box_open", 0);
}

void GamePlay::PlayBallDestroyEffect(Vec2 point) {
    PlayEffect("mEffect_Ball_Destroy", point, 2);
    GameLog::Log("仅编辑器，排球左右随机跳下棋盘");
}

void GamePlay::PlayPartEffect(EItemType kind, Vec2 point, EColorType color) {
    if (kind == pencil_box) PlayEffect("mEffect_PencilBox_Hit", point);
    if (kind == can_group) PlayEffect("mEffect_Can_Destroy", point);
    if (kind != colorChange_3_3) return;
    PlayEffect(GetEffectName("mEffect_ColorChange_3_3_Single_Destroy_+", color), point);
    PlaySound("sound_light_broken");
}

// Shakes the board. The display around it stays where it is.
void GamePlay::ShakeCamera() {
    if (!hasLooks) return;
    if (mShakeTween.IsRunning()) return mShakeTween.Restart();
    mShakeTween = ShakePosition(&GetObject(), {0.5f, 0.5f}, 0.5f, {.vibrato = 100});
}
