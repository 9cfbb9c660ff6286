#include "game/daily/chests/PresentItemWindow.h"

COMPONENT(PresentItemWindow);

void PresentItemWindow::Setup(PrizeCards cards, Callback<> closed) {
    mPresent = std::move(cards);
    mChestGone = std::move(closed);
}
