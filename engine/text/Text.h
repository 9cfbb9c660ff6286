// A text that the player reads. Set its members at any time: as long as nothing has changed, it costs nothing.
//
//     <Text as="mTextCoins" text="1 240" size="140 48" fontSize="40" outline="4" outlineColor="#8a4108"/>
//
// A part can have another colour: "<color=#ffcc00>27</color> moves". With marks="false" that is a text like any other, as
// in the names that players choose.
#pragma once

#include "engine/picture/Drawable.h"
#include "engine/text/TextLayout.h"
#include "engine/text/TextStyle.h"

#include <optional>
#include <string>
#include <vector>

class Text : public Drawable, public TextStyle {
public:
    std::string text;

    // How wide it would be without wrapping, and how high it is at the width that its object has.
    Vec2 GetPreferredSize() const;

    float GetFittedSize() const; // after it has shrunk
    Rect GetInk() const;         // where its letters are, whatever room it has around them

    void Draw(Painter& painter) const override;

protected:
    void Read(Element& element) override;

    Vec2 GetPlace(std::size_t letter) const; // where it begins, on its line; also that of a letter still to come

    bool mHasMarks = true; // for colours

private:
    void CopyLook(Object& object) const override;

    void Update() const;      // brings what follows in line with the members
    void ReadLetters() const; // without the marks for colours

    struct Tint {
        std::size_t begin;          // the first letter of this colour
        std::optional<Color> color; // or that of the text
    };
    mutable std::string mText;
    mutable const Font* mFont = nullptr;
    mutable TextStyle mStyle;
    mutable Rect mRect;
    mutable std::vector<Tint> mTints;
    mutable TextLines mLines;
    mutable TextLayout mLayout;
};
