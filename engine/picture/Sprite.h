// A picture in the world of a Camera: in its own size around the pivot of its object, where 100 canvas units are one of
// the world. The size of its object doesn't matter.
//
//     <Sprite as="mPicture" picture="cube_red"/>
#pragma once

#include "engine/picture/Image.h"

class Sprite : public Image {
public:
    static constexpr float Unit = 0.01f;

private:
    void CopyLook(Object& object) const override;
    Rect GetPlace() const override;
};
