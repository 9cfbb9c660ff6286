// A bar at the foot of a window that sells the end of the adverts, to players who have seen a few.
#pragma once

#include "engine/scene/Routine.h"
#include "game/shop/window/ShopElement.h"

class RemoveAdsWidget : public Component {
public:
    static bool IsOffered(); // to this player

private:
    PART(Object, mBottom);
    PART(Object, mBG);
    PART(ShopElement, mPack);

    void OnShown() override;
    void OnHidden() override { mBottom->SetActive(false); }
    void OnUpdate() override;
    Routine SlideIn();
    Routine HideWhenRemoved();
};
