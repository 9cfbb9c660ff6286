// A stick with a handle at the end where it points. A swipe that way pulls it out of the scene; one of the other kind
// is swiped across, and turns by a step and back. It rests while anything else moves.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"

enum class StickControlType { SCT_MOVE, SCT_ROTATE };

class StickControl : public Component {
public:
    void StartBreath();
    void OnSwipe(Vec2 swipe);
    void ResetToStart(); // from whatever it was doing
    Vec2 GetPointDir() const;

private:
    PART(Object, mLooks);         // all that is seen: it shakes, while whatever lies on the stick rests
    PART(Object, mCircle);        // the handle
    PART(Object, mRenderer);      // its picture, which runs along the x axis of its object
    VALUE(float, m_fByRotate, 0); // degrees; its sign is that of the next turn

    void Read(Element& element) override;
    void OnStarted() override;
    void SwipeMove(Vec2 swipe);
    void SwipeRotate(Vec2 swipe);
    void BeginAct();
    void EndAct();
    void Shake();

    StickControlType m_eControl = StickControlType::SCT_MOVE;
    bool mIsActing = false;
    Vec2 mStartPos;
    float mAngleBefore = 0; // of the turn that is going on
    Tween mBreathTween;
};
