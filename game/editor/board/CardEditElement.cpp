#include "game/editor/board/CardEditElement.h"

#include "engine/picture/Sprite.h"
#include "game/board/elements/CellBorder.h"
#include "game/board/records/BoardSpace.h"
#include "game/board/records/ItemTraits.h"
#include "game/editor/board/PieceLook.h"
#include "game/editor/model/EditorBoard.h"

#include <fmt/format.h>

COMPONENT(CardEditElement);

static constexpr int groundOrder = -10, frameOrder = -9;

void CardEditElement::Bind(const EditorBoard& board, CellPos cell) {
    mBoard = &board;
    mData = board.GetCell(cell.mX, cell.mY);
    GetObject().position = GetCorner(cell.mX, cell.mY);
    Refresh();
}

bool CardEditElement::IsSeen(const EditorBoard& board, const LevelFileCell& cell) {
    return cell.mOnBoard == 1 || board.IsInGroup(cell.mX, cell.mY) || EditorBoard::HoldsSomething(cell);
}

CardEditElement::Shown CardEditElement::GetState() const {
    Shown state{*mData, 0, mBoard->IsInGroup(mData->mX, mData->mY)};
    for (int i = 0; i < 9; ++i)
        state.neighbours |= unsigned(mBoard->IsBoardCell(mData->mX + i % 3 - 1, mData->mY + i / 3 - 1)) << i;
    return state;
}

void CardEditElement::Refresh() {
    mTextPos->GetObject().SetActive(mBoard->mEditorLevelInfo.mShowXY);
    const Shown state = GetState();
    if (mIsDressed && state == mShown) return;
    mShown = state;
    mIsDressed = true;
    mGroup->DestroyChildren();
    ShowGround();
    PieceLook::AddPiece(*mGroup, *mData);
    PieceLook::AddCovers(*mGroup, *mData);
    ShowTexts();
}

void CardEditElement::ShowGround() {
    if (mData->mOnBoard != 1 && !mShown.isOutside) return;
    const bool isOdd = (mData->mX + mData->mY) % 2;
    Sprite& ground = PieceLook::AddSprite(*mGroup, isOdd ? "cell_alt" : "cell", GetCentre(0, 0), groundOrder);
    if (mData->mOnBoard != 1) {
        ground.color.a = 0.45f;
        return;
    }
    const auto has = [this](CellPos cell) { return mBoard->IsBoardCell(cell.mX, cell.mY); };
    for (const BorderPiece& piece : GetBorder(has, {mData->mX, mData->mY}))
        PieceLook::AddSprite(*mGroup, piece.picture, GetCentre(0, 0) + piece.position, frameOrder).GetObject().scale =
            piece.scale;
}

// A bomb with a colour shows its number by itself; without one that would be white on white.
void CardEditElement::ShowTexts() {
    const bool isMachine = IsIceBreaker(mData->GetItemType());
    const bool isBomb = mData->GetItemType() == EItemType::timeBomb && !IsRealColor(EColorType(mData->mColor));
    mTextNum->GetObject().SetActive(isMachine || isBomb);
    mTextNum->text = std::to_string(isMachine ? mData->mLevel : mData->mTimer);
    const int gate = mData->mTeleportId;
    mTextTp->text = gate == 0 ? "" : fmt::format("{} {}", gate % 2 ? "in" : "out", (gate + 1) / 2);
    mTextPos->text = fmt::format("{} {}", mData->mX, mData->mY);
}
