// A piece of several parts: pins, cans, lollipops. Each is seen until it has been taken.
#pragma once

#include "engine/picture/Sprite.h"
#include "game/board/elements/ItemElement.h"

class PartsElement : public ItemElement {
public:
    Vec2 GetPartPosition(int part) const override;
    Vec2 GetColorPosition(EColorType color) const override;

protected:
    void ShowData() override;
    virtual bool HasPart(int part) const;
    void ShakeLooseParts(); // when one has been taken

    PARTS(Sprite, mParts);
    VALUE(std::string, mPartPicture, ""); // * stands for the piece's colour; otherwise each part has its own
    VALUES(std::string, mPartColors);     // of parts that go by their colour; the others go from the last to the first
    VALUE(bool, mAreLoose, false);

private:
    int mPartsLeft = 0; // when it was last drawn
};
