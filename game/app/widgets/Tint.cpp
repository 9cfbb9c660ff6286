#include "game/app/widgets/Tint.h"

#include "engine/picture/Image.h"
#include "engine/scene/Object.h"
#include "engine/text/Text.h"

namespace CommonHelper {

void SetSortingOrder(Object* object, int order) {
    for (Drawable* drawable : object->GetAll<Drawable>()) drawable->sortingOrder = order;
}

void SetSpriteColor(Object* object, Color color) {
    if (!object) return;
    for (Image* image : object->GetAll<Image>()) image->color = color;
}

static Color Multiply(Color a, Color b) { return {a.r * b.r, a.g * b.g, a.b * b.b, 1}; }

static void TintLabel(Text& label, Color tint) {
    static constexpr Color white, brown{0.58f, 0.24f, 0}, yellow{1, 0.96f, 0.43f}, red{0.86f, 0.25f, 0.09f};
    static constexpr struct {
        std::string_view name;
        Color letters, outline;
    } ownColors[] = {
        {"TextGoal", white, brown},        {"TextLevel", white, brown}, {"TextLevelName", white, brown},
        {"Text_Target_Num", white, brown}, {"TextMoves", white, brown}, {"TextMoveNum", yellow, red},
    };
    label.color = {tint.r, tint.g, tint.b, label.color.a};
    for (const auto& [name, letters, outline] : ownColors) {
        if (label.GetObject().name != name) continue;
        label.color = Multiply(letters, tint);
        label.outlineColor = Multiply(outline, tint);
    }
}

void TintHierarchy(Object* object, Color color) {
    if (!object) return;
    for (Image* image : object->GetAll<Image>()) image->color = {color.r, color.g, color.b, image->color.a};
    for (Text* label : object->GetAll<Text>()) TintLabel(*label, color);
}

} // namespace CommonHelper
