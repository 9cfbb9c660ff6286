// The tub ends itself.
#include "game/board/elements/BubbleBox_2_2_Element.h"

#include "engine/Object.h"

static const ComponentType<BubbleBox_2_2_Element> type("BubbleBox_2_2_Element");

void BubbleBox_2_2_Element::Refresh() {
    ItemElement::Refresh();
    if (mData && mData->mLevel <= 0) GetObject().Destroy();
}
