// One cell of the editor's board. Its pictures are made anew only when what it shows has changed.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/board/records/LevelFileCell.h"

class EditorBoard;

class CardEditElement : public Component {
public:
    void Bind(const EditorBoard& board, CellPos cell);
    void Refresh();

    static bool IsSeen(const EditorBoard& board, const LevelFileCell& cell); // false when there is nothing to show

private:
    PART(Object, mGroup);
    PART(Text, mTextNum); // how long a track is, and when a bomb of any colour goes off
    PART(Text, mTextTp);
    PART(Text, mTextPos);

    struct Shown {
        LevelFileCell cell;
        unsigned neighbours = 0; // a bit for each that belongs to the board, the cell itself too
        bool isOutside = false;  // it waits above or below the board

        bool operator==(const Shown&) const = default;
    };
    Shown GetState() const;
    void ShowGround();
    void ShowTexts();

    const EditorBoard* mBoard = nullptr;
    const LevelFileCell* mData = nullptr;
    Shown mShown;
    bool mIsDressed = false;
};
