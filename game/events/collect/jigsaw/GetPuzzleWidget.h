// Shows how many wins the next piece of a jigsaw needs, on the window of a won level.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/levelflow/end/WinStrip.h"

class Puzzle;

class GetPuzzleWidget : public WinStrip {
public:
    void PlayWon() override; // the last win has brought one

private:
    PART(Object, mButtonPuzzle);
    PART(Image, mIcon);
    PART(Text, mTextCountDown);
    PART(Object, mT_Puzzle); // where the pieces go
    PART(Object, mPuzzlePiece);

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;
    void ShowPicture(Puzzle* picture);
    void SetCountText(int count);

    Puzzle* mPicture = nullptr; // a tap opens it
};
