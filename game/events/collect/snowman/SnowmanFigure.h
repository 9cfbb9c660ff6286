// The snowman himself, on his window, beside a won level and on the map. He grows by a piece with each stage, and the
// next piece shows through already.
//
//     <SnowmanFigure as="mSnowman"/>        mSnowman->Show(3);        mSnowman->Grow(4);
#pragma once

#include "engine/picture/Animator.h"
#include "engine/picture/Image.h"
#include "engine/scene/Part.h"

class SnowmanFigure : public Component {
public:
    void Show(int stage);
    void Grow(int stage); // the last piece of this stage arrives
    void Land();          // he has jumped, and all of him shakes

private:
    PART(Animator, mBody);
    PARTS(Image, mPieces);
    PART(Object, mFlakes);

    void SetPieces(int stage);
    void Play(const std::string& clip, int stage); // and what he does at this stage afterwards
};
