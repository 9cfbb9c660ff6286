// CollectIconKind lists the icons of a family in the order of their colours.
#include "game/board/play/overlays/CollectIconMap.h"

#include "game/board/records/ItemTraits.h"

#include <map>

namespace {

// Adds the distance of the colour from yellow to the family's first kind, so both enums need the
// same order of colours. A colour two after yellow turns element_Yellow (1) into element_Blue (3).
CollectIconKind GetColored(CollectIconKind yellow, EColorType color) {
    // Other colours have no place in a family, and the sum would point into a neighbouring one.
    if (!IsRealColor(color)) return CollectIconKind::none;
    return CollectIconKind(int(yellow) + int(color) - int(EColorType::yellow));
}

CollectIconKind GetBear(int size, EDir dir) {
    // The direction doesn't matter for a big bear.
    if (size == 2) return CollectIconKind::bigBear;
    // The check on the direction keeps the sum below within the small bears; a direction of value
    // 2 gives smallBear_3.
    if (size != 1 || dir < EDir::none || dir > EDir::left) return CollectIconKind::none;
    return CollectIconKind(int(CollectIconKind::smallBear_1) + int(dir)); // their directions tell small bears apart
}

} // namespace

// Kinds whose icon depends on colour, size or direction are worked out in the switch; the others
// need only the table. Arguments that a kind has no use for are ignored.
CollectIconKind CollectIconMap::GetIcon(EItemType kind, EColorType color, int size, EDir dir) {
    using Icon = CollectIconKind;
    switch (kind) {
        case EItemType::bear: return GetBear(size, dir);
        case EItemType::cube: return GetColored(Icon::element_Yellow, color);
        case EItemType::huoJian: return GetColored(Icon::lollipop_Yellow, color);
        case EItemType::dieHanTa: return GetColored(Icon::dieHanTa_Yellow, color);
        case EItemType::paint_box: return GetColored(Icon::paintBox_Yellow, color);
        case EItemType::bowling:
            // A pin without colour is a valid piece with its own icon, while GetColored would
            // answer none for it.
            return color == EColorType::none ? Icon::bowling_NoColor : GetColored(Icon::bowling_Yellow, color);
        default: break;
    }
    // Built once, at the first call that gets past the switch.
    static const std::map<EItemType, Icon> others = {
        {EItemType::pencil_box, Icon::pencil},
        {EItemType::smallPig, Icon::smallPig},
        {EItemType::smallChicken, Icon::smallChicken},
        {EItemType::movingPig, Icon::movingPig},
        {EItemType::helicopter, Icon::hotAirBalloon},
        {EItemType::windmill, Icon::windmill},
        {EItemType::clock, Icon::magicRabit},
        {EItemType::penguin, Icon::gemstone},
        {EItemType::snowman, Icon::snowman},
        {EItemType::duck_cage, Icon::duck_cage},
        {EItemType::bread, Icon::bread},
        {EItemType::oven, Icon::cake},
        {EItemType::bird, Icon::bird},
        {EItemType::jelly, Icon::jelly},
        {EItemType::birdHouse, Icon::flyBird},
        {EItemType::cakeBox, Icon::cakeBox},
        {EItemType::mouse, Icon::mouse},
        {EItemType::ball, Icon::ball},
        {EItemType::gold_element, Icon::gold_element},
        {EItemType::gold_box, Icon::gold_box},
    };
    const auto found = others.find(kind);
    // Kinds without an entry get none, for which GetCollectIcon gives an icon with an empty
    // picture.
    return found == others.end() ? Icon::none : found->second;
}
