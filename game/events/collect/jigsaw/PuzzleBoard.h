// The picture of a jigsaw with the pieces that lie on it.
#pragma once

#include "engine/picture/Image.h"
#include "engine/picture/Mask.h"
#include "engine/scene/Part.h"
#include "game/events/collect/jigsaw/PuzzleActivityManager.h"

// A piece shows its part of the whole picture through its outline.
class PuzzlePiece : public Component {
public:
    void SetPiece(const Puzzle& puzzle, int piece);
    void SetLoose(bool isLoose) { mLip->GetObject().SetActive(isLoose); } // a loose piece shows its edge of cardboard
    int GetPiece() const { return mPiece; }

private:
    PART(Image, mLip);
    PART(Mask, mMask);
    PART(Image, mImage);

    int mPiece = 0;
};

// The picture is grey until its last piece lies on it.
class PuzzleBoard : public Component {
public:
    void Show(const Puzzle& puzzle);
    Object& MakePiece(const Puzzle& puzzle, int piece);
    Object& GetContent() const { return *mContent; }

    // Both from the middle of the board.
    static Vec2 GetPlace(int piece);
    static int GetCell(Vec2 point); // what lies beyond an edge counts as the cell there

private:
    PART(Image, mImageDecolor);
    PART(Object, mContent); // holds the pieces, its middle is that of the board
    VALUE(const Template*, mPieceTemplate);
};
