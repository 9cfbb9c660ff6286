// Shows three extra moves that fly to the counter.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/Text.h"

class AddMoves_3 : public Component {
public:
    void Fly(Vec2 target, Callback<> done); // in its parent's space, from where it is

private:
    PART(Text, mTextNum);
};
