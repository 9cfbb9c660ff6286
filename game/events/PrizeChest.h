// A chest that holds a prize. It waits closed, shines and hops once the prize is due, and stands open afterwards:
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
    void Show(bool isOpened, bool isDue);

private:
    PART(Image, mChest);
    PART(Animator, mMotion);
    PART(Object, mGlow);
    VALUE(std::string, mKind, "gold"); // "wood", "blue" or "gold"
};
