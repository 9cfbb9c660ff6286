// A name that the texts lack stays empty.
#include "game/shop/rewards/PresentItemElement.h"

#include "engine/Template.h"

static const ComponentType<PresentItemElement> type("PresentItemElement");

void PresentItemElement::SetData(const PresentItemInfo& prize) {
    mTextName->text = Localize("{" + prize.NameKey + "}").value_or("");
    mIcon->overridePicture = prize.IconName;
    mTextNum->text = prize.CountText;
}
