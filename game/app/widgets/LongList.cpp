#include "game/app/widgets/LongList.h"

#include "engine/layout/ScrollView.h"
#include "engine/scene/Template.h"

#include <algorithm>
#include <cmath>

COMPONENT(LongList);

void LongList::OnCreated() {
    Object& object = GetObject();
    object.pivot = {0.5f, 1};
    object.SetAnchors({0, 1}, {1, 1});
    object.SetEdges({{0, 0}, {0, 0}});
}

void LongList::OnStarted() {
    GetObject().GetParent()->Get<ScrollView>()->onScrolled.Add({this, &LongList::ShowRows});
    ShowRows();
}

void LongList::SetCount(int count, bool toTop) {
    mCount = count;
    const float scroll = toTop ? 0 : GetObject().GetAnchoredPosition().y;
    GetObject().SetEdges({{0, -mPitch * float(count)}, {0, 0}});
    GetObject().SetAnchoredPosition({0, scroll});
    for (Row& row : mRows) row.index = -1;
    ShowRows();
}

void LongList::ShowRows() {
    const float height = GetObject().GetParent()->GetSize().y, scroll = GetObject().GetAnchoredPosition().y;
    const std::size_t needed = std::size_t(std::max(height, 0.0f) / mPitch) + 2;
    while (mRows.size() < needed) {
        for (Row& row : mRows) row.index = -1; // each gets another place
        mRows.push_back({(*mRow)->Make(GetObject())});
    }
    const int first = std::max(0, int(std::floor(scroll / mPitch)));
    const int last = std::min(mCount, first + int(mRows.size()));
    for (int i = first; i < last; ++i) Show(mRows[std::size_t(i) % mRows.size()], i);
    for (Row& row : mRows) row.object->SetActive(row.index >= first && row.index < last);
}

void LongList::Show(Row& row, int index) {
    if (row.index == index) return;
    row.index = index;
    row.object->SetAnchors({0.5f, 1}, {0.5f, 1});
    row.object->SetAnchoredPosition({0, -mPitch * (float(index) + 0.5f)});
    row.object->SetActive(true);
    mFill(row.object, index);
}
