// Lets a hand slide again and again from mStartPos to mEndPos, to show the player what to do.
#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"

class GuideHand : public Component {
    PART(Object, mStartPos);
    PART(Object, mEndPos);
    PART(Object, mHand);

    void OnShown() override {
        constexpr float speed = 200; // units a second
        mHand->position = mStartPos->position;
        const Vec2 way = mEndPos->position - mStartPos->position;
        mSlide = MoveTo(mHand, mEndPos->position, way.Length() / speed, Ease::OutSine).Delay(0.2f);
        mSlide.Then({this, &GuideHand::OnShown});
    }
    void OnHidden() override { mSlide.Kill(); }

    Tween mSlide;
};
COMPONENT(GuideHand);
