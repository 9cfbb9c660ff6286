// Shows the way to the next present, on the home page of the lobby: the fox walks along a bar, a step for each won
// level.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"

class WinPrizeWidget : public Component {
public:
    void RefreshProgress(float seconds); // when the bar is full, it gives the present and begins anew

private:
    PART(Object, mGirl);
    PART(Image, mProgress);
    PARTS(Object, mLineList); // one more than wins are ever needed

    void OnCreated() override { mGirl->position.x = GetX(0); }
    void OnShown() override { RefreshLines(); }
    float GetX(float part) const { return mProgress->GetObject().GetSize().x * (part - 0.5f); }
    void RefreshLines();
};
