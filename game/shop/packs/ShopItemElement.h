// Shows one kind of thing in a pack.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/text/Text.h"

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
