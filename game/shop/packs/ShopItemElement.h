// One kind of thing in a pack.
#pragma once

#include "engine/Image.h"
#include "engine/Part.h"
#include "engine/Text.h"

class ShopItemElement : public Component {
public:
    void SetItem(const std::string& icon, const std::string& count) {
        mIcon->picture = icon;
        mText->text = count;
    }

private:
    PART(Image, mIcon);
    PART(Text, mText);
};
