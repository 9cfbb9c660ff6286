// A picture that fills the rectangle of its object. Without a size or edges in its template, it takes the picture's.
//
//     <Image as="mPanel" picture="panel" size="600 800"/>
//     <Image as="mBar" picture="bar_fill_green" size="400 20" fill="0.3"/>
//
// Nine-slice pictures keep their corners. A bar of them stays round at its end, whatever its fill.
#pragma once

#include "engine/picture/Drawable.h"

#include <memory>
#include <string>

struct Picture;

class Image : public Drawable {
public:
    std::string picture;
    std::string overridePicture; // shown instead, unless it is empty
    bool keepsShape = false;     // as large as it fits into the rectangle

    float fill = 1; // the part that is shown, from one side or like a clock's hand from above
    enum class FillFrom { Left, Right, Bottom, Top, Clockwise, Anticlockwise } fillFrom{};

    bool repeats = false; // as often as fits into the rectangle
    Vec2 offset;          // by which its repetitions are moved; 1 is a whole picture
    Vec2 repeatScale{1, 1};

    const Picture* GetPicture() const; // what it shows now, or none
    void TakePictureSize();            // the rectangle becomes as large as the picture

    void Draw(Painter& painter) const override;

protected:
    void Read(Element& element) override;
    void CopyLook(Object& object) const override;
    void OnShown() override { GetPicture(); } // from now on its texture isn't freed
    virtual Rect GetPlace() const;            // of the whole picture

    void CopyTo(Image& copy) const;

private:
    void DrawPart(Painter& painter, Rect place, const Rect& clip) const;
    void DrawSlices(Painter& painter, const Rect& place) const;
    void DrawWedge(Painter& painter, const Rect& place) const;
    void DrawRepeated(Painter& painter, const Rect& place) const;
    Rect GetFilled(Rect place) const;

    mutable std::shared_ptr<const Picture> mFound;
    mutable std::string mFoundName;
    mutable int mFoundVersion = 0;
};
