// A round button of the home screen with its caption, and what flies into it.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "game/app/widgets/Label.h"

#include <vector>

struct HomeButtonInfo;

class HomeButton : public Component {
public:
    void SetInfo(const HomeButtonInfo& info);
    const HomeButtonInfo& GetInfo() const { return *mInfo; }

    bool Refresh(); // whether there is a reason to show it
    void CountSecond();
    void RefreshProgress(bool animated);
    void Shake(); // something has arrived
    void Sparkle();

    std::vector<Vec2> GetFlyTargets() const; // three points of the canvas: the last is the button itself
    Vec2 GetIconPosition() const { return mIcon->GetObject().ToCanvas(); }

private:
    PART(Object, mButton);
    PART(Image, mIcon);
    PART(Object, mRing);
    PART(Image, mRingFill);
    PART(Label, mTextCaption);
    PART(Object, mBadge);
    PART(Object, mVideo);
    PART(Image, mTag);
    PART(Label, mTextTag);
    VALUE(const Template*, mEffect_collect);

    void Wave();

    const HomeButtonInfo* mInfo = nullptr;
    bool mIsWaiting = false; // with something to take or to watch
    int mSeconds = 5;        // it needn't wait long before it moves for the first time
};
