#include "game/board/play/effects/FerrisWheelBeam.h"

#include "engine/scene/Tween.h"
#include "game/board/play/effects/ColorSweep.h"
#include "game/board/records/BoardSpace.h"

void FerrisWheelBeam::Launch(ColorSweep& owner, CellPos target) {
    mTarget = target;
    MoveTo(this, GetCentre(target.mX, target.mY) - owner.GetObject().position, 0.2f)
        .Then({this, [target, to = Ref<ColorSweep>(&owner)] {
                   if (!to) return;
                   to->OnArrived(target);
                   GamePlay::GetInstance()->PlayEffect("mEffect_daoju_end", GetCentre(target.mX, target.mY));
               }});
}

void FerrisWheelBeam::OnLateUpdate() {
    if (!GamePlay::GetInstance()->GetItemAt(mTarget.mX, mTarget.mY)) GetObject().Destroy();
}
