// Shows masked pieces only within the shape of the board: they come in at its edge from nowhere, and disappear there.
#pragma once

#include "engine/picture/Mask.h"

#include <memory>

struct Board;
struct Picture;

class BoardMask : public Mask {
public:
    void Cover(const Board& board);

private:
    std::shared_ptr<const Picture> mShape;
};
