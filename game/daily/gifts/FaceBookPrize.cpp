#include "game/daily/gifts/FaceBookPrize.h"

#include "game/app/Only.h"

FaceBookPrize& FaceBookPrize::GetInstance() { return Only<FaceBookPrize>(); }

Prize FaceBookPrize::GrantPrize() {
    if (mHasGetPrize) return {};
    mHasGetPrize = true;
    ::GrantPrize(FollowPrize);
    return FollowPrize;
}
