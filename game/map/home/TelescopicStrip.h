// A strip at the side of the home screen that slides out: the winning streak, the friends and the jigsaws. Taps
// elsewhere push it back.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Tween.h"

#include <vector>

class TelescopicStrip : public Component {
public:
    static void Close() {
        if (sInstance) sInstance->SetOpen(false);
    }

    void SetOpen(bool isOpen);
    static bool IsOpen() { return sInstance && sInstance->mIsOpen; }

private:
    PART(Object, mGroup);
    PART(Object, mDrawer);      // slides on by itself until all of it is out
    PART(Object, mBottomGroup); // this and the next make room for it
    PART(Object, mSeasonPanels);
    PART(Object, mButtonTelescopic);
    PART(Object, mSignArrow);
    PART(Object, mButtonPushLv);
    PART(Object, mButtonRanking);
    PART(Object, mButtonPuzzle);

    void OnCreated() override;
    void OnShown() override;
    void OnStarted() override;
    void BindFeature(Object* button, int unlockLevel, void (*open)());

    static inline Ref<TelescopicStrip> sInstance;

    bool mIsOpen = false;
    Vec2 mGroupPlace, mBottomPlace; // from their edge, while it is closed
    std::vector<Tween> mMoves;
};
