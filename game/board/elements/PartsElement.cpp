#include "game/board/elements/PartsElement.h"

#include "game/board/GamePlay.h"
#include "game/board/elements/ElementTemplates.h"
#include "game/board/records/ItemKinds.h"

#include <algorithm>

COMPONENT(PartsElement);

void PartsElement::ShowData() {
    ItemElement::ShowData();
    const std::string picture = FillPicture(*mPartPicture, *mData);
    for (int part = 0; part < int(mParts.size()); ++part) {
        Sprite* const look = mParts[std::size_t(part)];
        if (!picture.empty()) CrossFade(*look, picture);
        look->GetObject().SetActive(HasPart(part));
    }
    ShakeLooseParts();
}

void PartsElement::ShakeLooseParts() {
    std::vector<Object*> left;
    for (int part = 0; part < int(mParts.size()); ++part)
        if (HasPart(part)) left.push_back(&mParts[std::size_t(part)]->GetObject());
    const bool isTaken = int(left.size()) < std::exchange(mPartsLeft, int(left.size()));
    if (!mAreLoose || !isTaken) return;
    float degrees = 8;
    for (Object* const part : left) {
        Sequence(part)
            .Append(RotateTo(part, degrees, 0.06f))
            .Append(RotateTo(part, degrees * -0.7f, 0.1f))
            .Append(RotateTo(part, degrees * 0.3f, 0.1f))
            .Append(RotateTo(part, 0, 0.1f));
        degrees = -degrees;
    }
}

static const std::vector<EColorType>& GetColors(const ItemData& item) {
    switch (item.mItemType) {
        case EItemType::windmill: return item.mWindmillColors;
        case EItemType::huoJian: return item.mHuoJianColors;
        case EItemType::dieHanTa: return item.mDieHanTaColors;
        default: return item.mPaintBoxColors;
    }
}

bool PartsElement::HasPart(int part) const {
    if (mPartColors.empty()) return part < mData->mLevel;
    return std::ranges::count(GetColors(*mData), ParseColorType(mPartColors[std::size_t(part)])) > 0;
}

Vec2 PartsElement::GetPartPosition(int part) const {
    if (unsigned(part) >= mParts.size()) return ItemElement::GetPartPosition(part);
    return GamePlay::GetInstance()->mContent->FromCanvas(mParts[std::size_t(part)]->GetObject().ToCanvas());
}

Vec2 PartsElement::GetColorPosition(EColorType color) const {
    return GetPartPosition(int(std::ranges::find(mPartColors, GetName(color)) - mPartColors.begin()));
}
