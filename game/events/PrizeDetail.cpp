#include "game/events/PrizeDetail.h"

#include "engine/scene/Tween.h"
#include "engine/scene/World.h"
#include "game/app/widgets/PointerListener.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(PrizeDetail);

// Lists a prize, with unlimited lives as "30m", "3h" or "2d".
static std::vector<RewardItem> ListContents(const Prize& prize) {
    std::vector<RewardItem> lines = ListPrize(prize);
    for (RewardItem& line : lines)
        if (line.PrizeType == PrizeType::live_Infinite && line.Count >= 60)
            line.CountText =
                line.Count < 1440 ? fmt::format("{}h", line.Count / 60) : fmt::format("{}d", line.Count / 1440);
    return lines;
}

void PrizeDetail::OnCreated() { OnClick(mBlock, {this, &PrizeDetail::OnTapped}); }

void PrizeDetail::OnTapped() {
    const bool isOnBox = mBox->GetRect().Contains(mBox->FromCanvas(GetWorld().GetInput().GetPosition()));
    if (*mClosesAnywhere || !isOnBox) HideDetail();
}

void PrizeDetail::ShowDetail(const Prize& prize, const Object& box) {
    mBox = &box;
    mBlock->SetActive(true);
    mDetailObj->SetActive(true);
    const int count = mPrizes->Show(ListContents(prize)), columns = PrizeList::GetColumns(count),
              rows = (count + 3) / 4;
    const Vec2 size{float(columns) * 128 + 44, float(rows) * 92 + 46};
    const Vec2 middle = GetObject().FromCanvas(box.ToCanvas()), half = box.GetSize() * 0.5f;
    const float room = 344 - size.x / 2, tail = 34; // 16 remain to the edge of the screen
    const float top = GetObject().FromCanvas(GetWorld().GetRoot().GetSize()).y - 16;
    const float side = middle.y + half.y + tail + size.y < top ? 1 : -1;
    mBubble->SetSize(size);
    mBubble->position = {std::clamp(middle.x, -room, room) - middle.x, side * (tail + size.y / 2)};
    mTail->position.y = side * 20;
    mTail->scale.y = side;
    mDetailObj->position = middle + Vec2{0, side * half.y};
    mDetailObj->scale = {0, 0};
    ScaleTo(mDetailObj, 1, 0.2f, Ease::OutBack);
}

void PrizeDetail::HideDetail() {
    KillTweens(mDetailObj);
    mBlock->SetActive(false);
    mDetailObj->SetActive(false);
}
