// A chest that holds a prize. It waits closed, shines and hops once the prize is due, and opens with sparks:
//
//     <PrizeChest as="mBox" kind="gold" size="180 180"/>
//
//     mBox->Show(IsPrizeTaken(), CanClaim());
#pragma once

#include "engine/picture/Animator.h"
#include "engine/picture/Image.h"
#include "engine/scene/Part.h"

class PrizeChest : public Component {
public:
    static constexpr float OpeningTime = 0.6f; // until its prize should be seen

    void Show(bool isOpened, bool isDue);
    void Open();

private:
    PART(Image, mChest);
    PART(Animator, mMotion);
    PART(Object, mGlow);
    PART(Object, mSparks);
    VALUE(std::string, mKind, "gold"); // "wood", "blue" or "gold"

    void ShowChest(bool isOpen);
};
