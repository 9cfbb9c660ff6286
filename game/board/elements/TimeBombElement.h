// It shows how many moves are left until it goes off.
#pragma once

#include "engine/text/Text.h"
#include "game/board/elements/ItemElement.h"

class TimeBombElement : public ItemElement {
private:
    void ShowData() override;

    OPTIONAL_PART(Text, mTextNum);
};
