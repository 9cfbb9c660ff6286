#include "game/app/widgets/PinnedList.h"

static constexpr float Margin = 10; // around the rows

void PinnedList::OnCreated() {
    GetObject().catchesTaps = true;
    mWarpContent->SetRows({this, [this](Object* row, int index) { FillRow(*row, index); }});
}

void PinnedList::OnStarted() { mScrollRect->onScrolled.Add({this, &PinnedList::PinOwnRow}); }

void PinnedList::Refresh() {
    mWarpContent->SetCount(GetCount());
    PinOwnRow();
}

void PinnedList::PinOwnRow() {
    const float pitch = mWarpContent->GetPitch(), scroll = mWarpContent->GetObject().GetAnchoredPosition().y;
    const int own = GetOwnIndex();
    const bool isBelow = own >= 0 && float(own) * pitch >= scroll + GetObject().GetSize().y - 2 * Margin - pitch;
    mScrollRect->GetObject().SetEdges({{Margin, isBelow ? Margin + pitch : Margin}, {-Margin, -Margin}});
    mSelfElement->SetActive(isBelow);
    if (isBelow) FillRow(*mSelfElement, own);
}
