// Which template shows a piece, and which class drives it.
#pragma once

#include "game/board/ItemData.h"

#include <string_view>

struct ElementTemplate {
    std::string_view name; // of the template's file
    std::string_view type; // the component, for pieces without looks
};

const ElementTemplate& GetElementTemplate(const ItemData& item);
