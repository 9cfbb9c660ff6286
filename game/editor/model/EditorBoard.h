// Holds all that the level editor knows of a level, and changes it as the mouse does, without a scene.
#pragma once

#include "game/board/level/LevelFile.h"
#include "game/editor/model/CardInfo.h"
#include "game/editor/model/EditorLevelInfo.h"

#include <string>
#include <vector>

class EditorBoard {
public:
    static constexpr BoardBorder area{40, 60, 10, 290}; // the cells that can be edited
    static constexpr int dropRows = 9, scrollRows = 4;  // of a group
    static constexpr std::size_t targetSlots = 4;

    EditorBoard();

    EditorLevelInfo mEditorLevelInfo;

    static bool IsOutsideArea(int x, int y) { return !area.Contains(x, y); }
    LevelFileCell* GetCell(int x, int y); // none outside the area
    const LevelFileCell* GetCell(int x, int y) const;
    bool IsBoardCell(int x, int y) const;
    bool IsInGroup(int x, int y) const; // above or below the board, where something may wait
    static bool HoldsSomething(const LevelFileCell& cell);

    void ResetLevel(); // everything but its number
    void SetDefaultBoard();
    std::string TakeLevel(const LevelFile& level); // or why it can't be edited: then all stays as it was
    LevelFile GetLevel() const;
    std::string FindSaveFault() const; // what a designer has forgotten, or what the game would refuse

    // Does what the mouse does to one cell. A drag with the cell card either adds or deletes.
    void ApplyCard(const CardInfo& card, int x, int y, bool adds);
    bool CanPlace(const LevelFileCell& cell) const;
    void RemovePiece(int x, int y); // the whole of it, wherever it's touched
    void DeleteCell(int x, int y);
    void MarkIceBreakerCells(const LevelFileCell& machine); // its track has to be free

    // Whatever has changed the level ends with this: what lies beyond the board and its groups goes. What a growing
    // board has come to surround stays until it gets a cell, and isn't saved without one.
    void UpdateBounds();
    void ClearOutsideBounds();

    void RecountTargets();
    int CountOnGrid(EItemType kind, EColorType color) const;
    void SetDropWeight(const DropInfo& entry, int weight);
    std::vector<DropInfo> GetActiveDrops() const;

private:
    void Erase(LevelFileCell& cell);
    void PlacePiece(const CardInfo& card, LevelFileCell& cell);
    void LinkPiece(const LevelFileCell& piece);
    void TakeDrops(const std::vector<DropInfo>& drops);
    std::vector<LevelFileCell> GetFilledCells() const; // in the order of the file

    std::vector<LevelFileCell> mCellData; // of the area, column by column
};
