// Says how a kind of piece is shown: by which template, class and picture.
#pragma once

#include "game/board/records/ItemData.h"
#include "game/board/records/LevelTarget.h"

#include <string>
#include <string_view>

struct ElementTemplate {
    std::string_view name;                 // of its class and its template, where it has its own
    std::string_view picture;              // * stands for its colour, # for its level, and @ for open or close
    std::string_view type = "ItemElement"; // of the class and template that it shares otherwise
};

const ElementTemplate& GetElementTemplate(const ItemData& item);

std::string FillPicture(std::string_view pattern, const ItemData& item);
std::string GetPicture(const ItemData& item); // as the piece looks now

std::string GetTargetSpriteName(const LevelTarget& target); // the icon of a goal
