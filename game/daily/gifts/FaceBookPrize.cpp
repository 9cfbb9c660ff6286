#include "game/daily/gifts/FaceBookPrize.h"

#include "game/app/Named.h"
#include "game/app/Only.h"

ENTER(FaceBookPrize, IsAvailable);
ENTER(FaceBookPrize, CanAutoPop);
ENTER(FaceBookPrize, AddPopCount);
ENTER(FaceBookPrize, GrantPrize);

FaceBookPrize& FaceBookPrize::GetInstance() { return Only<FaceBookPrize>(); }

Prize FaceBookPrize::GrantPrize() {
    if (mHasGetPrize) return {};
    mHasGetPrize = true;
    ::GrantPrize(FollowPrize);
    return FollowPrize;
}
