// A time bomb. It shows how many moves are left until it goes off, and the last ones catch the eye.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/text/Text.h"
#include "game/board/elements/ItemElement.h"

class TimeBombElement : public ItemElement {
private:
    void ShowData() override;

    OPTIONAL_PART(Text, mTextNum);
    OPTIONAL_PART(Animator, mCount);
};
