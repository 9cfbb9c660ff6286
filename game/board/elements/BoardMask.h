// The shape of the board. What is masked falls into it from nowhere, and disappears at its edge.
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
