// Picks one item of a list by a random number. The list must not be empty.
//
//     const CellPos cell = ChooseFrom(cells, random);
#pragma once

#include "engine/base/Random.h"

#include <cstddef>
#include <iterator>
#include <vector>

template <class List>
auto& ChooseFrom(List& list, Random& random) {
    return list[std::size_t(random.Range(0, int(std::size(list))))];
}

// Picks one, too, and removes it from the list.
template <class Item>
Item TakeFrom(std::vector<Item>& list, Random& random) {
    const auto place = list.begin() + random.Range(0, int(list.size()));
    const Item taken = *place;
    list.erase(place);
    return taken;
}
