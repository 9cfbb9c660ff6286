// A table has a row for each family of icons, in the order of CollectIconKind.
#include "game/board/play/overlays/CollectIcon.h"

#include <vector>

using enum CollectWay;

// A row with a count above 1 stands for that many kinds in succession.
struct Family {
    CollectIcon icon; // a * in its picture stands for the colours
    int count = 1;
};

// The counts have to add up in step with the enum, or all later kinds get the wrong icon. The
// small bears have five kinds but no *, so they share one picture. Pins have two rows, one without
// colour and one for the six colours.
static const Family families[] = {
    {{""}},
    {{"cube_*", {76, 76}, 1.08f, 1750}, 6},
    {{"bear_big", {152, 152}, 3}},
    {{"bear_small", {76, 76}, 2}, 5},
    {{"helicopter", {76, 76}, 1.5f}},
    {{"windmill", {76, 76}, 2}},
    {{"snowman_1", {152, 152}, 3}},
    {{"small_chicken_1", {76, 76}, 1.5f}},
    {{"duck", {76, 76}, 1.5f}},
    {{"bowling_pin", {36, 64}, 1.2f}},
    {{"bowling_pin_*", {36, 64}, 1.2f}, 6},
    {{"lollipop_*", {44, 84}}, 6},
    {{"toy_ring_*", {84, 40}, 1, 1000, 0, tumble}, 6},
    {{"paint_*", {56, 60}}, 6},
    {{"pencil", {76, 76}, 1, 600, 0, hop}},
    {{"bread", {76, 76}, 1.2f}},
    {{"clock_1", {76, 76}, 1.2f}},
    {{"cake", {76, 76}, 1.2f}},
    {{"bird_1", {76, 76}, 1.5f}},
    {{"penguin_open", {76, 76}, 1.25f}},
    {{"jelly_1", {76, 76}, 1.5f}},
    {{"fly_bird", {76, 76}, 1.5f}},
    {{"cake_box_1", {76, 76}, 1.5f}},
    {{"moving_pig", {76, 76}, 1.5f}},
    {{"mouse_open", {76, 76}, 1.5f}},
    {{"small_pig_1", {76, 76}, 1.5f}},
    {{"ball"}},
    {{"gold_element", {76, 76}, 1.2f, 1400, 25}},
    {{"gold_bar", {56, 30}, 1.5f}},
};

static std::vector<CollectIcon> MakeIcons() {
    // This is the order of the colours within each coloured family of CollectIconKind; a row with
    // a * can count six at most.
    static constexpr const char* colors[] = {"yellow", "red", "blue", "green", "purple", "orange"};
    std::vector<CollectIcon> icons;
    for (const Family& family : families)
        for (int i = 0; i < family.count; ++i) {
            CollectIcon& icon = icons.emplace_back(family.icon);
            // In the cube family, i = 2 gives "cube_blue", which lands at index 3, the value of
            // element_Blue.
            if (icon.picture.ends_with('*')) icon.picture.replace(icon.picture.size() - 1, 1, colors[i]);
        }
    return icons;
}

const CollectIcon& GetCollectIcon(CollectIconKind kind) {
    // The list is built at the first call and never changes, so callers may keep the reference.
    static const std::vector<CollectIcon> icons = MakeIcons();
    // A negative kind becomes a huge unsigned number, so one comparison catches both ends. Such
    // kinds get the first icon, whose picture is empty.
    return icons[unsigned(kind) < icons.size() ? unsigned(kind) : 0];
}
