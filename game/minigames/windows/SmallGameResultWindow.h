// Shows how a small game has ended: the screen darkens, and texts and buttons pop up, one thing after the other.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/BaseWindow.h"

class SmallGameResultWindow : public BaseWindow {
protected:
    PART(Image, mBlack);
    PART(Object, mTitleGroup);

    void ShowGroups(const std::vector<Object*>& groups, const char* sound);
    bool TakeChoice(); // false when a button was tapped before; the window closes a tick later

private:
    Routine PopIn(std::vector<Object*> groups);

    bool mIsChosen = false;
};
