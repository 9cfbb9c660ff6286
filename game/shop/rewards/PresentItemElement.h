// A row with one prize: its name, its icon and how much of it.
#pragma once

#include "engine/Image.h"
#include "engine/Part.h"
#include "game/app/Label.h"
#include "game/app/PrizeType.h"

struct PresentItemInfo {
    ::PrizeType PrizeType = ::PrizeType::none;
    int Count = 0;
    std::string IconName = {};
    std::string NameKey = {}; // of the texts
    std::string CountText = {};
};

class PresentItemElement : public Component {
public:
    void SetData(const PresentItemInfo& prize);

private:
    PART(Label, mTextName);
    PART(Image, mIcon);
    PART(Text, mTextNum);
};
