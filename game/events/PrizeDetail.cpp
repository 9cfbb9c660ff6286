// How it opens and closes.
#include "game/events/PrizeDetail.h"

#include "engine/Tween.h"
#include "game/app/PointerListener.h"

#include <algorithm>

static const ComponentType<PrizeDetail> type("PrizeDetail");

void PrizeDetail::OnCreated() { OnClick(mBlock, {this, &PrizeDetail::HideDetail}); }

void PrizeDetail::ShowDetail(const Prize& prize, const Object& box) {
    mBlock->SetActive(true);
    mDetailObj->SetActive(true);
    const int count = mPrizes->Show(prize), columns = PrizeList::GetColumns(count), rows = (count + 3) / 4;
    const Vec2 size{float(columns) * 128 + 44, float(rows) * 92 + 46};
    const Vec2 tip = GetObject().FromCanvas(box.ToCanvas()) + Vec2{0, box.GetSize().y / 2};
    const float room = 344 - size.x / 2, tail = 34; // 16 remain to the edge of the screen
    mBubble->SetSize(size);
    mBubble->position = {std::clamp(tip.x, -room, room) - tip.x, tail + size.y / 2};
    mDetailObj->position = tip;
    mDetailObj->scale = {0, 0};
    ScaleTo(mDetailObj, 1, 0.2f, Ease::OutBack);
}

void PrizeDetail::HideDetail() {
    KillTweens(mDetailObj);
    mBlock->SetActive(false);
    mDetailObj->SetActive(false);
}
