#include "engine/picture/Drawable.h"

#include "engine/picture/Look.h"
#include "engine/scene/Element.h"

void Drawable::Read(Element& element) {
    color = element.Tint("color", color);
    sortingOrder = element.Int("sortingOrder", sortingOrder);
    masked = element.Flag("masked", masked);
}

void Drawable::SetColors(const Drawable& other) {
    color = other.color;
    sortingOrder = other.sortingOrder;
    masked = other.masked;
    grey = other.grey;
    flash = other.flash;
}

void Drawable::AddLook(Look& look) const { look.drawables.push_back(this); }
