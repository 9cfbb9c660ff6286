/*
 * Answers questions about one piece from its own fields: the centre of the square it covers, and
 * which of its colour slots hold a colour. Nothing here changes the piece.
 */
#include "game/board/records/ItemData.h"

#include "engine/base/Choose.h"
#include "game/board/records/BoardSpace.h"
#include "game/board/records/ItemTraits.h"

#include <algorithm>

Vec2 ItemData::GetLocalPosition() const { return GetCentre(mX, mY, mSize); }

int ItemData::GetRandomColorSlot(Random& random) const {
    // Collects slots and not colours, so a colour in two slots enters the draw twice.
    std::vector<int> filled;
    for (int slot = 0; slot < int(mColorSlots.size()); ++slot)
        if (IsRealColor(mColorSlots[slot])) filled.push_back(slot);
    return filled.empty() ? -1 : ChooseFrom(filled, random);
}

int ItemData::FindColorSlot(EColorType color) const {
    const auto slot = std::ranges::find(mColorSlots, color);
    return slot == mColorSlots.end() ? -1 : int(slot - mColorSlots.begin());
}
