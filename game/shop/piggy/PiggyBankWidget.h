// The piggy bank of the victory window: coins fly into it from each new star, and it counts them.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Tween.h"
#include "game/app/widgets/Label.h"

class PiggyBankWidget : public Component {
public:
    Routine CollectFrom(Vec2 star); // a point of the canvas

private:
    PART(Object, mPig);
    PART(Label, mTextGoldNum);
    PART(Label, mTextDesc); // in place of the number while there is no bank
    VALUE(const Template*, mCoinTemplate);
    VALUE(const Template*, mArrivalTemplate);

    void OnShown() override;
    void OnUpdate() override;
    void OnHidden() override;
    void FlyCoin(Vec2 from);
    void OnCoinArrived();
    Routine Wiggle();

    int mShown = 0, mTarget = 0;
};
