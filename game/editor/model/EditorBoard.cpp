#include "game/editor/model/EditorBoard.h"

#include "game/app/GameLog.h"
#include "game/board/level/LevelCheck.h"
#include "game/board/records/ItemKinds.h"
#include "game/board/records/ItemTraits.h"
#include "game/editor/InChinese.h"

#include <fmt/format.h>

#include <algorithm>
#include <climits>
#include <utility>

static constexpr int rows = EditorBoard::area.mMaxY - EditorBoard::area.mMinY + 1;

static void Clear(LevelFileCell& cell, bool onBoard = false) {
    const int x = cell.mX, y = cell.mY;
    cell = LevelFileCell();
    cell.mX = x;
    cell.mY = y;
    cell.mOnBoard = onBoard;
}

bool EditorBoard::HoldsSomething(const LevelFileCell& cell) {
    return cell.mItemType != 0 || cell.mCage != 0 || cell.mChains != 0 || cell.mGrass > 0 || cell.mChainNet > 0;
}

EditorBoard::EditorBoard() {
    for (int x = area.mMinX; x <= area.mMaxX; ++x)
        for (int y = area.mMinY; y <= area.mMaxY; ++y) {
            LevelFileCell& cell = mCellData.emplace_back();
            cell.mX = x;
            cell.mY = y;
        }
    ResetLevel();
}

const LevelFileCell* EditorBoard::GetCell(int x, int y) const {
    return IsOutsideArea(x, y) ? nullptr : &mCellData[std::size_t((x - area.mMinX) * rows + y - area.mMinY)];
}
LevelFileCell* EditorBoard::GetCell(int x, int y) {
    return const_cast<LevelFileCell*>(std::as_const(*this).GetCell(x, y));
}

bool EditorBoard::IsBoardCell(int x, int y) const {
    const LevelFileCell* const cell = GetCell(x, y);
    return cell && cell->mOnBoard == 1;
}

// The sums are made with large numbers, since an empty board has no bounds.
bool EditorBoard::IsInGroup(int x, int y) const {
    const EditorLevelInfo& level = mEditorLevelInfo;
    const BoardBorder& border = level.mBorder;
    if (border.mMaxX < border.mMinX || x < border.mMinX || x > border.mMaxX) return false;
    return (y < border.mMinY && y >= border.mMinY - long(scrollRows) * level.mScrollGroups) ||
           (y > border.mMaxY && y <= border.mMaxY + long(dropRows) * level.mDropGroups);
}

void EditorBoard::ResetLevel() {
    for (LevelFileCell& cell : mCellData) Clear(cell);
    const EditorLevelInfo before = mEditorLevelInfo;
    mEditorLevelInfo = EditorLevelInfo();
    mEditorLevelInfo.mId = before.mId;
    mEditorLevelInfo.mTimeBomb = before.mTimeBomb;
    mEditorLevelInfo.mShowXY = before.mShowXY;
    mEditorLevelInfo.mTargets.resize(targetSlots);
    mEditorLevelInfo.mDrops = GetDefaultDrops();
    UpdateBounds();
}

void EditorBoard::SetDefaultBoard() {
    for (int x = 46; x <= 54; ++x)
        for (int y = 45; y <= 53; ++y) GetCell(x, y)->mOnBoard = 1;
    UpdateBounds();
}

std::string EditorBoard::TakeLevel(const LevelFile& level) {
    for (const LevelFileCell& cell : level.mCells)
        if (IsOutsideArea(cell.mX, cell.mY))
            return fmt::format("cell {}, {} lies outside of what can be edited", cell.mX, cell.mY);
    ResetLevel();
    int lowest = INT_MAX, highest = INT_MIN;
    for (LevelFileCell cell : level.mCells) {
        ReplaceFormerKind(cell);
        cell.mEditorPos = {};
        *GetCell(cell.mX, cell.mY) = cell;
        lowest = std::min(lowest, cell.mY);
        highest = std::max(highest, cell.mY);
    }
    for (const LevelFileCell& cell : level.mCells) LinkPiece(*GetCell(cell.mX, cell.mY));

    EditorLevelInfo& info = mEditorLevelInfo;
    info.mTargets.clear();
    for (const LevelTarget& target : level.mTargets)
        info.mTargets.push_back({target.mItemType, target.mColor, target.mRequired});
    if (info.mTargets.size() < targetSlots) info.mTargets.resize(targetSlots);
    TakeDrops(level.mDrops);
    info.mMoves = level.mMoveLimit;
    info.mTotalScore = level.mStarScore3;
    info.mEarlyDropMoves = level.mEarlyDropMoves;
    info.mReserved = level.mReserved;

    UpdateBounds();
    const auto countGroups = [](int outside, int size) { return std::max(0, (outside + size - 1) / size); };
    info.mDropGroups = countGroups(highest - info.mBorder.mMaxY, dropRows);
    info.mScrollGroups = countGroups(info.mBorder.mMinY - lowest, scrollRows);
    return "";
}

// The order of the rows decides what falls in, so a level that has its own order keeps it.
void EditorBoard::TakeDrops(const std::vector<DropInfo>& drops) {
    std::vector<DropInfo>& list = mEditorLevelInfo.mDrops;
    for (DropInfo& entry : list) entry.mWeight = 0;
    for (const DropInfo& drop : drops) SetDropWeight(drop, drop.mWeight);
    if (WriteDropText(GetActiveDrops()) == WriteDropText(drops)) return;
    std::erase_if(list, [](const DropInfo& entry) { return entry.mWeight > 0; });
    list.insert(list.begin(), drops.begin(), drops.end());
}

std::vector<LevelFileCell> EditorBoard::GetFilledCells() const {
    std::vector<LevelFileCell> cells;
    std::ranges::copy_if(mCellData, std::back_inserter(cells), [this](const LevelFileCell& cell) {
        return cell.mOnBoard == 1 || (HoldsSomething(cell) && IsInGroup(cell.mX, cell.mY));
    });
    return cells;
}

LevelFile EditorBoard::GetLevel() const {
    const EditorLevelInfo& info = mEditorLevelInfo;
    LevelFile level;
    level.mCells = GetFilledCells();
    for (const EditorTargetInfo& target : info.mTargets) {
        LevelTarget& added = level.mTargets.emplace_back();
        added.mItemType = target.mItemType;
        added.mColor = target.mItemType == EItemType::none ? EColorType::none : target.mColor;
        added.mRequired = target.mItemType == EItemType::none ? 0 : target.mCount;
    }
    level.mDrops = GetActiveDrops();
    level.mMoveLimit = info.mMoves;
    level.mStarScore1 = level.mStarScore2 = level.mStarScore3 = info.mTotalScore;
    level.mEarlyDropMoves = info.mEarlyDropMoves;
    level.mReserved = info.mReserved;
    return level;
}

std::string EditorBoard::FindSaveFault() const {
    const EditorLevelInfo& info = mEditorLevelInfo;
    const auto counts = [](const EditorTargetInfo& target) {
        return target.mItemType == EItemType::gold_element ||
               (target.mItemType != EItemType::none && target.mCount > 0);
    };
    if (std::ranges::none_of(info.mTargets, counts)) return "未设置关卡目标";
    if (GetActiveDrops().empty()) return "未设置掉落数据";
    if (info.mMoves < 1) return "未设置操作步数";
    if (info.mTotalScore < 1) return "未设置总分";
    const std::string fault = FindFault(GetLevel());
    return fault.empty() ? "" : "无法保存：" + InChinese(fault);
}

void EditorBoard::ApplyCard(const CardInfo& card, int x, int y, bool adds) {
    LevelFileCell* const cell = GetCell(x, y);
    if (!cell || card.mIsEditCard) return;
    const EItemType kind = card.GetItemType();
    const std::uint8_t level = card.mPiece.mLevel;
    if (kind == EItemType::none && !card.mIsCellCard) GameLog::Log("{} {}", x, y);
    if (card.mIsCellCard) {
        if (adds) cell->mOnBoard = 1;
        else DeleteCell(x, y);
    } else if (card.IsGate() || kind == EItemType::bubble) {
        if (cell->mOnBoard != 1) return;
        if (card.IsGate()) cell->mTeleportId = card.mPiece.mTeleportId;
        else cell->mBubble = 1;
    } else if (kind == EItemType::none) Erase(*cell);
    else if (!CanPlace(*cell)) return;
    else if (kind == EItemType::cage) cell->mCage = level;
    else if (kind == EItemType::chains) cell->mChains = level;
    else if (kind == EItemType::grass) cell->mGrass = level;
    else if (kind == EItemType::chainNet) cell->mChainNet = level;
    else PlacePiece(card, *cell);
}

// Removes the uppermost thing on a cell.
void EditorBoard::Erase(LevelFileCell& cell) {
    for (std::uint8_t* const cover : {&cell.mTeleportId, &cell.mBubble, &cell.mCage, &cell.mChains})
        if (std::exchange(*cover, std::uint8_t(0)) != 0) return;
    if (cell.mGrass > 0) cell.mGrass = 0;
    else if (cell.mChainNet > 0) cell.mChainNet = 0;
    else RemovePiece(cell.mX, cell.mY);
}

bool EditorBoard::CanPlace(const LevelFileCell& cell) const {
    const BoardBorder& border = mEditorLevelInfo.mBorder;
    if (cell.mY >= border.mMinY && cell.mY <= border.mMaxY) return cell.mOnBoard == 1;
    return IsInGroup(cell.mX, cell.mY);
}

void EditorBoard::PlacePiece(const CardInfo& card, LevelFileCell& cell) {
    const int size = card.mPiece.mSize;
    if (IsOutsideArea(cell.mX + size - 1, cell.mY + size - 1)) return;
    for (int x = 0; x < size; ++x)
        for (int y = 0; y < size; ++y) RemovePiece(cell.mX + x, cell.mY + y);
    cell.mItemType = card.mPiece.mItemType;
    cell.mColor = card.mPiece.mColor;
    cell.mLevel = card.mPiece.mLevel;
    cell.mSize = card.mPiece.mSize;
    cell.mDir = card.mPiece.mDir;
    cell.mOpenStatus = card.mPiece.mOpenStatus;
    cell.mRocketType = card.mPiece.mRocketType;
    cell.mTimer = card.GetItemType() == EItemType::timeBomb ? mEditorLevelInfo.mTimeBomb : std::uint8_t(0);
    LinkPiece(cell);
}

void EditorBoard::LinkPiece(const LevelFileCell& piece) {
    if (piece.mItemType == 0 || piece.mSize < 2) return;
    GameLog::Log("尺寸{}的物体：{}  {}", piece.mSize, piece.mX, piece.mY);
    const CellPos anchor{piece.mX, piece.mY};
    for (int x = 0; x < piece.mSize; ++x)
        for (int y = 0; y < piece.mSize; ++y)
            if (LevelFileCell* const cell = GetCell(anchor.mX + x, anchor.mY + y)) cell->mEditorPos = anchor;
}

void EditorBoard::RemovePiece(int x, int y) {
    LevelFileCell* const touched = GetCell(x, y);
    if (!touched) return GameLog::Log("超出可编辑范围：{} {}", x, y);
    LevelFileCell* const anchor = GetCell(touched->mEditorPos.mX, touched->mEditorPos.mY);
    LevelFileCell& piece = anchor ? *anchor : *touched;
    for (int i = 0; anchor && i < piece.mSize * piece.mSize; ++i)
        if (LevelFileCell* const cell = GetCell(anchor->mX + i % piece.mSize, anchor->mY + i / piece.mSize))
            cell->mEditorPos = {};
    const LevelFileCell empty;
    piece.mItemType = 0;
    piece.mColor = piece.mDir = piece.mOpenStatus = piece.mRocketType = piece.mTimer = 0;
    piece.mLevel = empty.mLevel;
    piece.mSize = empty.mSize;
}

void EditorBoard::DeleteCell(int x, int y) {
    RemovePiece(x, y);
    if (LevelFileCell* const cell = GetCell(x, y)) Clear(*cell);
}

void EditorBoard::MarkIceBreakerCells(const LevelFileCell& machine) {
    const CellPos step = GetTrackStep(machine.GetItemType());
    for (int distance = 1; distance <= machine.mLevel; ++distance)
        RemovePiece(machine.mX + step.mX * distance, machine.mY + step.mY * distance);
}

void EditorBoard::UpdateBounds() {
    EditorLevelInfo& info = mEditorLevelInfo;
    info.mBorder = LevelCheck::FindBorder(mCellData);
    info.mContentMinY = INT_MAX, info.mContentMaxY = INT_MIN;
    for (const LevelFileCell& cell : GetFilledCells()) {
        info.mContentMinY = std::min(info.mContentMinY, cell.mY);
        info.mContentMaxY = std::max(info.mContentMaxY, cell.mY);
    }
}

void EditorBoard::ClearOutsideBounds() {
    UpdateBounds(); // where something may wait now
    for (LevelFileCell& cell : mCellData)
        if (HoldsSomething(cell) && !mEditorLevelInfo.mBorder.Contains(cell.mX, cell.mY) &&
            !IsInGroup(cell.mX, cell.mY))
            DeleteCell(cell.mX, cell.mY);
    UpdateBounds();
}

int EditorBoard::CountOnGrid(EItemType kind, EColorType color) const {
    return LevelCheck::CountOffered(GetFilledCells(), kind, color);
}

void EditorBoard::RecountTargets() {
    using enum EItemType;
    const std::vector<LevelFileCell> cells = GetFilledCells();
    const auto isMade = [&](EItemType kind) { // during the game, as many as the goal asks for
        constexpr EItemType made[] = {cube, pencil, bread, cake, flyBird};
        return std::ranges::count(made, kind) > 0 ||
               (kind == bubble && LevelCheck::Holds(cells, {bubbleCannon_left, bubbleCannon_right})) ||
               (kind == balloon && LevelCheck::Holds(cells, {balloonLauncher_left, balloonLauncher_right}));
    };
    for (EditorTargetInfo& target : mEditorLevelInfo.mTargets) {
        if (target.mItemType == none || isMade(target.mItemType)) continue;
        target.mCount =
            target.mItemType == gold_element ? 0 : LevelCheck::CountOffered(cells, target.mItemType, target.mColor);
    }
}

void EditorBoard::SetDropWeight(const DropInfo& changed, int weight) {
    const DropInfo same = changed; // it may be one of them
    for (DropInfo& entry : mEditorLevelInfo.mDrops)
        if (entry.mItemType == same.mItemType && entry.mColor == same.mColor && entry.mLevel == same.mLevel)
            entry.mWeight = weight;
}

std::vector<DropInfo> EditorBoard::GetActiveDrops() const {
    std::vector<DropInfo> active;
    std::ranges::copy_if(mEditorLevelInfo.mDrops, std::back_inserter(active),
                         [](const DropInfo& entry) { return entry.mWeight > 0; });
    return active;
}
