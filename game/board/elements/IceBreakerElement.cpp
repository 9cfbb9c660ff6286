// How the ice moves, and with it the board's cells.
#include "game/board/elements/IceBreakerElement.h"

#include "game/board/GamePlay.h"
#include "game/board/SoundThrottle.h"

#include <algorithm>
#include <cmath>

static const ComponentType<IceBreakerElement> type("IceBreakerElement");

static constexpr float cellsATick = 2 / 60.f;

void IceBreakerElement::Refresh() {
    ItemElement::Refresh();
    if (!mData) return;
    if (mHeld < 0) {
        mHeld = mData->mLevel;
        mLength = float(mHeld);
        return;
    }
    mIsFree = mData->mLevel <= 0;
    if (mIsFree) mHold.BeginEndHold(); // it counts only when it has gone
    SoundThrottle::GetInstance().Play("sound_ice_break", 0.1f);
}

// Once the last ice is in, it goes on by one more cell: its own.
void IceBreakerElement::OnUpdate() {
    if (!mData || mHeld < 0) return;
    mLength = std::max(mLength - cellsATick, mIsFree && mHeld == 0 ? -1 : float(mData->mLevel));
    const int held = int(std::ceil(mLength - 0.3f));
    if (held == mHeld) return;
    FreeCell(mHeld);
    mHeld = held;
    if (held < 0) Leave();
}

void IceBreakerElement::FreeCell(int distance) {
    static constexpr CellPos tracks[] = {{0, -1}, {0, 1}, {1, 0}, {-1, 0}}; // in the order of the four kinds
    const CellPos track = tracks[int(mData->mItemType) - int(EItemType::ice_breaker_up)];
    GamePlay::GetInstance()->BlockCells({{mData->mX + track.mX * distance, mData->mY + track.mY * distance}}, true);
}

void IceBreakerElement::Leave() {
    GamePlay& game = *GamePlay::GetInstance();
    game.PlayEffect("mEffect_IceBreaker_Destroy", mData->GetLocalPosition(), 2);
    SoundThrottle::GetInstance().Play("qv_sound_oven_destroy", 0.1f);
    game.CountTarget(EItemType::ice_breaker_up, EColorType::none, 1, EDir::none, mData->GetLocalPosition());
    mHold.EndEndHold();
    GetObject().Destroy();
}
