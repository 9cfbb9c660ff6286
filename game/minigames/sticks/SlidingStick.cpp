#include "game/minigames/sticks/SlidingStick.h"

#include "game/app/GameLog.h"

void SlidingStick::OnCreated() {
    mAtPoint = mStartsAtDest ? StickPoint::destPos : StickPoint::srcPos;
    GetObject().position = mStartsAtDest ? mDestPos : mSrcPos;
}

void SlidingStick::Release(Vec2 swipe, float angleLimit, Callback<> onArrived) {
    if (!BeginRelease()) return;
    const bool isAtSrc = mAtPoint == StickPoint::srcPos;
    const Vec2 path = isAtSrc ? GetDirection(mSrcPos, mDestPos) : GetDirection(mDestPos, mSrcPos);
    const float angle = GetAngle(swipe, path);
    GameLog::Log("拖动，夹角：{}", angle);
    if (angle < angleLimit) SlideToOther(std::move(onArrived));
    else Shake();
}

void SlidingStick::SlideToOther(Callback<> onArrived) {
    mAtPoint = mAtPoint == StickPoint::srcPos ? StickPoint::destPos : StickPoint::srcPos;
    const Vec2 to = mAtPoint == StickPoint::srcPos ? mSrcPos : mDestPos;
    const float seconds = (to - GetObject().position).Length() / mMoveSpeed;
    BeginMove();
    const auto arrive = [this, onArrived] {
        EndMove();
        onArrived();
    };
    MoveTo(&GetObject(), to, seconds, Ease::OutSine).Then({this, arrive});
}
