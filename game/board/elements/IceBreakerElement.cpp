#include "game/board/elements/IceBreakerElement.h"

#include "engine/picture/Sprite.h"
#include "game/board/GamePlay.h"
#include "game/board/SoundThrottle.h"
#include "game/board/records/BoardSpace.h"
#include "game/board/records/ItemTraits.h"

#include <algorithm>
#include <cmath>

COMPONENT(IceBreakerElement);

static constexpr float cellsATick = 2 / 60.f;

void IceBreakerElement::Refresh() {
    ItemElement::Refresh();
    if (!mData) return;
    if (mHeld < 0) {
        mHeld = mData->mLevel;
        mLength = float(mHeld);
        return BuildTrack();
    }
    mIsFree = mData->mLevel <= 0;
    if (mIsFree) mHold.BeginEndHold(); // the machine counts only when it has gone
    SoundThrottle::GetInstance().Play("sound_ice_break", 0.1f);
    GamePlay::GetInstance()->PlayEffect("mEffect_Ice_Broken", mData->GetLocalPosition(), 2);
    PlayClick();
}

// When all ice is in, the machine moves on by one more cell: its own.
void IceBreakerElement::OnUpdate() {
    ItemElement::OnUpdate(); // the machine may have waited above the board
    if (!mData || mHeld < 0) return;
    mLength = std::max(mLength - cellsATick, mIsFree && mHeld == 0 ? -1 : float(mData->mLevel));
    ShowTrack();
    const int held = int(std::ceil(mLength - 0.3f));
    if (held == mHeld) return;
    GamePlay::GetInstance()->BlockCells({GetTrackCell(mHeld)}, true);
    mHeld = held;
    if (held < 0) Leave();
}

CellPos IceBreakerElement::GetTrackCell(int distance) const {
    const CellPos step = GetTrackStep(mData->mItemType);
    return {mData->mX + step.mX * distance, mData->mY + step.mY * distance};
}

void IceBreakerElement::Leave() {
    GamePlay& game = *GamePlay::GetInstance();
    game.PlayEffect("mEffect_IceBreaker_Destroy", mData->GetLocalPosition(), 2);
    SoundThrottle::GetInstance().Play("qv_sound_oven_destroy", 0.1f);
    game.CountTarget(EItemType::ice_breaker_up, EColorType::none, 1, EDir::none, {});
    mHold.EndEndHold();
    GetObject().Destroy();
}

// The ice lies behind the machine, and its lane behind all pieces.
void IceBreakerElement::BuildTrack() {
    if (!mGroup) return;
    for (int distance = 1; distance <= mHeld; ++distance) {
        const CellPos cell = GetTrackCell(distance);
        Object& part = *mIce.emplace_back(&mGroup->AddChild("ice"));
        part.depth = std::max(GetDepth(cell.mX, cell.mY), GetDepth(mData->mX, mData->mY));
        for (const auto& [picture, depth] : {std::pair("ice_base", 1.0f), std::pair("ice_block", 0.0001f)}) {
            Object& layer = part.AddChild(picture);
            layer.depth = depth;
            Sprite& look = layer.Add<Sprite>();
            look.picture = picture;
            look.masked = true;
        }
    }
    ShowTrack();
}

void IceBreakerElement::ShowTrack() {
    const float pulled = float(mIce.size()) - mLength;
    const Vec2 machine = GetCentre(0, 0);
    for (int distance = 1; distance <= int(mIce.size()); ++distance) {
        const CellPos next = GetTrackCell(1);
        const float left = float(distance) - pulled;
        Object* const ice = mIce[std::size_t(distance - 1)];
        ice->position = machine + Vec2{float(next.mX - mData->mX), float(next.mY - mData->mY)} * (left * cellSize);
        ice->SetActive(left > 0.1f);
    }
}

// The more ice it holds, the less it shakes.
void IceBreakerElement::PlayClick() {
    PlaySound("qv_sound_button_clicked");
    if (!mSpriteGroup) return;
    const float degrees = 2 / float(std::max(1, mData->mLevel));
    mShakeTween.Kill();
    mShakeTween = Sequence(mSpriteGroup)
                      .Append(RotateTo(mSpriteGroup, degrees, 0.033f))
                      .Append(RotateTo(mSpriteGroup, -degrees, 0.08f))
                      .Append(RotateTo(mSpriteGroup, 0, 0.033f))
                      .Loop(2);
}
