#include "game/board/elements/ItemElement.h"

#include "engine/picture/Animator.h"
#include "engine/picture/Sprite.h"
#include "engine/scene/World.h"
#include "game/board/GamePlay.h"
#include "game/board/elements/ElementTemplates.h"
#include "game/board/play/effects/WarpCopyEffect.h"
#include "game/board/records/BoardSpace.h"

#include <algorithm>
#include <cmath>

COMPONENT(ItemElement);

static constexpr float gateDepth = 0.9f * cellSize; // so far a piece sinks into a gate, and comes out of the next

void ItemElement::SetData(ItemData& data) {
    mData = &data;
    if (mSpriteGroup) mSpriteGroup->position = GetCentre(0, 0, data.mSize);
    for (Drawable* look : GetObject().GetAll<Drawable>()) look->masked = !IsAboveMask();
    Refresh();
}

void ItemElement::Refresh() {
    if (!mData) return;
    if (GamePlay::hasLooks) ShowData();
    UpdateDepth();
}

Sprite* ItemElement::GetLook() const { return mSpriteGroup ? mSpriteGroup->Get<Sprite>() : nullptr; }

void ItemElement::ShowData() {
    Sprite* const look = GetLook();
    std::string picture = GetPicture(*mData);
    if (!look || look->picture == picture) return;
    if (mData->mItemType == EItemType::magicPotion) return CrossFade(*look, picture);
    if (!look->picture.empty() && mData->mItemType != EItemType::cube) PlayHit();
    look->picture = std::move(picture);
}

// The old picture stays a moment above the new one.
void ItemElement::CrossFade(Sprite& look, const std::string& picture) {
    Object& object = look.GetObject();
    if (object.IsActive() && !look.picture.empty() && look.picture != picture) {
        Object& old = object.CopyLooks(*object.GetParent());
        FadeTo(old.Get<Sprite>(), 0, 0.2f, Ease::InCubic).Then({&old, [&old] { old.Destroy(); }});
        look.color.a = 0;
        FadeTo(&look, 1, 0.2f, Ease::OutCubic);
    }
    look.picture = picture;
}

float ItemElement::GetDepth(int x, int y) { return (float(x) * 0.3f + float(y)) / 200; }

void ItemElement::UpdateDepth() {
    if (mData && mSpriteGroup) mSpriteGroup->depth = GetDepth(mData->mX, mData->mY);
}

void ItemElement::StartFall() {
    if (!mData) return;
    if (mState != FallState::falling) mLandingTween.Kill();
    mState = FallState::falling;
    if (std::exchange(mData->mGroupSize, 0) > 0) Refresh(); // its hint goes
    else UpdateDepth();
}

void ItemElement::UpdateFall() {
    if (!mData) return;
    if (mState == FallState::toDestPos) Land();
    if (mState == FallState::falling) Fall();
}

void ItemElement::Fall() {
    const float speed = mSpeed + acceleration * TickSeconds;
    mSpeed = std::clamp(speed, 0.f, maxSpeed);
    const int next = mData->mViewStep + 1;
    const auto& paths = GamePlay::mGameStatus.mFallPaths;
    const bool isOnPath = mData->mPathIndex >= 0 && mData->mPathIndex < int(paths.size()) && next >= 0 &&
                          next < int(paths[mData->mPathIndex].size());
    const CellPos cell = isOnPath ? paths[mData->mPathIndex][next] : CellPos{0, 0};
    if (isOnPath && next != mLastWarpStep && GamePlay::GetInstance()->GetTeleportKind(cell) == TeleportKind::tpOut)
        CrossGate(next);

    float& height = GetObject().position.y;
    const float floor = GetCorner(cell.mX, cell.mY).y;
    height -= speed * TickSeconds;
    if (floor <= height) return;
    ++mData->mViewStep;
    if (mData->mViewStep < mData->mPathStep) return;
    height = floor;
    mData->mIsMoving = false;
    mState = FallState::toDestPos;
}

// The piece comes out above the exit, while a copy sinks into the entry.
void ItemElement::CrossGate(int step) {
    mLastWarpStep = step;
    const auto& path = GamePlay::mGameStatus.mFallPaths[mData->mPathIndex];
    Object& object = GetObject();
    if (mGroup) {
        const CellPos entry = path[step - 1];
        Object& copy = object.CopyLooks(*object.GetParent());
        for (Drawable* look : copy.GetAll<Drawable>()) look->sortingOrder = -1; // behind all pieces
        copy.Add<WarpCopyEffect>().Fall(mSpeed, GetCorner(entry.mX, entry.mY) - Vec2{0, gateDepth});
    }
    object.position = GetCorner(path[step].mX, path[step].mY) + Vec2{0, gateDepth};
}

// The faster a piece has fallen, the higher it bounces, against gravity.
void ItemElement::Land() {
    mState = FallState::endFall;
    mLandingTween.Kill();
    const float speed = std::exchange(mSpeed, startSpeed);
    if (!mGroup) return; // without looks
    const float height = std::max(std::clamp((speed - 12) / 18, 0.f, 1.f) * 0.312f, 0.039f);
    const float seconds = std::sqrt(2 * height / maxSpeed);
    const Vec2 away = GetVector(GamePlay::mGameStatus.mGravity) * -height;
    mLandingTween = Sequence(this)
                        .Append(MoveTo(mGroup, away, seconds, Ease::OutQuad))
                        .Append(MoveTo(mGroup, {0, 0}, seconds, Ease::InQuad));
}

void ItemElement::BeginMove() {
    mLastWarpStep = -1; // it may go through the same gates again
    if (!std::exchange(mIsChangingPlace, true)) ++GamePlay::mGameStatus.mMovingCount;
    UpdateDepth();
}

void ItemElement::EndMove() {
    if (!std::exchange(mIsChangingPlace, false)) return;
    int& moving = GamePlay::mGameStatus.mMovingCount;
    moving = std::max(0, moving - 1);
    mData->mIsMoving = false;
    LiftOverBoard(false);
}

void ItemElement::LiftOverBoard(bool lift) {
    for (Drawable* look : GetObject().GetAll<Drawable>()) {
        look->masked = !lift && !IsAboveMask();
        look->sortingOrder = lift ? 3 : 0;
    }
}

void ItemElement::PlayShuffleMove() {
    if (!mData) return;
    BeginMove();
    LiftOverBoard(true);
    MoveTo(this, GetCorner(mData->mX, mData->mY), 1, {Ease::InOutBack, 1.56f}).Then({this, &ItemElement::EndMove});
}

void ItemElement::PlayStepMove() {
    if (!mData) return;
    BeginMove();
    MoveTo(this, GetCorner(mData->mX, mData->mY), 0.2f, Ease::OutSine).Delay(0.1f).Then({this, &ItemElement::EndMove});
    if (Animator* const animator = mSpriteGroup ? mSpriteGroup->Get<Animator>() : nullptr) animator->Play("step");
}

void ItemElement::PlayScrollMove(float seconds) {
    if (!mData) return;
    mLastWarpStep = -1;
    MoveTo(this, GetCorner(mData->mX, mData->mY), seconds, Ease::OutSine).Delay(0.2f);
    UpdateDepth();
}

void ItemElement::PlayScrollOut(int x, int y, float seconds) {
    MoveTo(this, GetCorner(x, y), seconds, Ease::OutSine).Delay(0.2f);
    if (mSpriteGroup) mSpriteGroup->depth = GetDepth(x, y);
    DestroyAfter(seconds + 0.2f);
}

void ItemElement::PlayMergeTo(int x, int y) {
    const Vec2 to = GetCorner(x, y), from = GetObject().position;
    const Vec2 back = from + (from - to) * 0.4f;
    GetObject().depth = -1;
    LiftOverBoard(true);
    if (Sprite* const look = GetLook()) look->flash = 0.12f;
    if (GamePlay::IsBooster(mData->mItemType) && std::exchange(mData->mGroupSize, 0) > 0) Refresh(); // no glow any more
    Sequence(this)
        .Append(MoveTo(this, back, 0.15f, Ease::OutQuad))
        .Join(ScaleTo(this, 1.05f, 0.15f, Ease::OutQuad))
        .Append(MoveTo(this, to, 0.15f, Ease::InQuad))
        .Join(ScaleTo(this, 1, 0.15f, Ease::InQuad))
        .Then({this, [this] { GetObject().Destroy(); }});
}

void ItemElement::PlayPopIn() {
    if (!mSpriteGroup) return;
    mSpriteGroup->scale = {0, 0};
    Sequence sequence(this);
    for (const float scale : {1.05f, 0.9f, 1.05f, 1.f}) sequence.Append(ScaleTo(mSpriteGroup, scale, 0.1f));
}

void ItemElement::PlayHitShake() {
    if (mHitShakeTween.IsRunning()) return mHitShakeTween.Restart();
    mHitShakeTween = ShakePosition(mSpriteGroup, {0.1f, 0.1f}, 0.5f);
}

void ItemElement::PlayHit() {
    if (mData->mItemType == EItemType::pencil_box) PlaySound("sound_pop_corn");
    if (!mSpriteGroup) return;
    if (Animator* const animator = mSpriteGroup->Get<Animator>(); animator && animator->Play("hit")) {
        animator->Queue("idle");
        return;
    }
    Sequence(mSpriteGroup)
        .Append(ScaleTo(mSpriteGroup, {1.14f, 0.86f}, 0.06f, Ease::OutSine))
        .Append(ScaleTo(mSpriteGroup, {0.95f, 1.05f}, 0.08f, Ease::InOutSine))
        .Append(ScaleTo(mSpriteGroup, 1, 0.1f, Ease::InOutSine));
}

void ItemElement::PlaySynthesizeEffect() {
    if (GamePlay::IsBooster(mData->mItemType))
        GamePlay::GetInstance()->PlayEffect("mEffect_synthetise", mData->GetLocalPosition() - Vec2{0, 0.1f});
}

void ItemElement::PlayClickShake() { ShakeForTap(mClickTween, mSpriteGroup); }

void ItemElement::ShakeForTap(Tween& shake, Object* object) {
    PlaySound("qv_sound_button_clicked");
    if (!object) return;
    shake.Kill();
    const auto turn = [&](float degrees, float seconds) { return RotateTo(object, degrees, seconds); };
    shake = Sequence(object)
                .Append(turn(15, 0.033f))
                .Join(ScaleTo(object, 0.92f, 0.033f))
                .Append(turn(-15, 0.08f))
                .Append(turn(0, 0.033f))
                .Append(turn(15, 0.033f))
                .Append(turn(-15, 0.08f))
                .Append(turn(0, 0.033f))
                .Join(ScaleTo(object, 1, 0.033f));
}

void ItemElement::PlayWiggleLoop() {
    Sequence(this)
        .Append(RotateTo(mSpriteGroup, 15, 0.033f))
        .Append(RotateTo(mSpriteGroup, -15, 0.08f))
        .Append(RotateTo(mSpriteGroup, 0, 0.033f))
        .Loop();
}

void ItemElement::DestroyAfter(float seconds) {
    CallLater(seconds, {this, [this] { GetObject().Destroy(); }});
}

Vec2 ItemElement::GetPartPosition(int) const { return mData ? mData->GetLocalPosition() : Vec2(); }
