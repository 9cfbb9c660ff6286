// A piece is dressed once by its own class from the game, and a copy of that look stays.
#include "game/editor/board/PieceLook.h"

#include "engine/picture/Sprite.h"
#include "engine/scene/Template.h"
#include "game/board/elements/ElementTemplates.h"
#include "game/board/elements/ItemElement.h"
#include "game/board/records/BoardSpace.h"
#include "game/board/records/ItemKinds.h"
#include "game/editor/model/CardInfo.h"
#include "game/editor/model/EditorBoard.h"

#include <algorithm>

// The picture for what has no direction until the game draws one.
static std::string GetOpenPicture(const ItemData& item) {
    if (item.mItemType == EItemType::compass && item.mDir == EDir::none) return "compass";
    if (item.mItemType == EItemType::rocket && item.mRocketType == ERocketType::randomDir) return "rocket_random";
    return "";
}

Sprite& PieceLook::AddSprite(Object& parent, const std::string& picture, Vec2 position, int sortingOrder) {
    Object& object = parent.AddChild(picture);
    object.position = position;
    Sprite& sprite = object.Add<Sprite>();
    sprite.picture = picture;
    sprite.sortingOrder = sortingOrder;
    return sprite;
}

void PieceLook::AddPiece(Object& parent, const LevelFileCell& cell) {
    if (cell.mItemType == 0) return;
    ItemData item = CreateItem(cell);
    const ElementTemplate& kind = GetElementTemplate(item);
    const Template* look = Template::Get(kind.name);
    if (!look) look = Template::Get(kind.type);
    const bool asksTheGame = kind.type == "WallElement"; // for its neighbours
    const std::string picture = asksTheGame ? GetPicture(item) : GetOpenPicture(item);
    Object* const dressed = picture.empty() && look ? look->Make(parent) : nullptr;
    if (!dressed) {
        Sprite& sprite = AddSprite(parent, picture, GetCentre(0, 0, cell.mSize));
        sprite.GetObject().depth = ItemElement::GetDepth(cell.mX, cell.mY);
        return;
    }
    dressed->SetActive(true);
    if (ItemElement* const element = dressed->Get<ItemElement>()) element->SetData(item);
    dressed->CopyLooks(parent);
    dressed->Destroy();
}

void PieceLook::AddCovers(Object& parent, const LevelFileCell& cell) {
    constexpr int bubbleOrder = 2;
    const auto add = [&](int level, const std::string& picture, int order = 0) {
        if (level > 0)
            AddSprite(parent, picture, GetCentre(0, 0), order).GetObject().depth =
                ItemElement::GetDepth(cell.mX, cell.mY) - 0.001f;
    };
    add(cell.mCage, "cage_" + std::to_string(cell.mCage));
    add(cell.mChains, "chains_" + std::to_string(cell.mChains));
    add(cell.mGrass, "grass");
    add(cell.mChainNet, "chain_net");
    add(cell.mBubble, "bubble", bubbleOrder);
    if (cell.mTeleportId == 0) return;
    const bool isEntry = cell.mTeleportId % 2;
    AddSprite(parent, isEntry ? "warp_in" : "warp_out", GetCentre(0, 0) + Vec2{0, isEntry ? -0.36f : 0.368f},
              bubbleOrder);
}

Object& PieceLook::AddFitted(Object& parent, const LevelFileCell& shown, float room) {
    LevelFileCell cell = shown;
    cell.mX = cell.mY = 0;
    if (cell.GetItemType() == EItemType::none) cell.mItemType = 0;
    Object& group = parent.AddChild("look");
    AddPiece(group, cell);
    AddCovers(group, cell);
    group.ForEach([](Object& object) { object.depth = 0; });
    BoardBorder place{0, 0, 0, 0};
    if (cell.GetItemType() == EItemType::big_rocket)
        place = GetFootprint(cell.GetItemType(), 0, 0, 1, 0, EDir(cell.mDir));
    else place.mMaxX = place.mMaxY = cell.mSize - 1;
    const float size = cellSize * float(1 + std::max(place.mMaxX, place.mMaxY));
    group.scale = Vec2{1, 1} * (room / size);
    group.position = Vec2{float(1 + place.mMaxX), float(1 + place.mMaxY)} * (cellSize * -0.5f * group.scale.x);
    return group;
}

LevelFileCell PieceLook::Describe(const DropInfo& drop) {
    LevelFileCell cell;
    cell.mItemType = int(drop.mItemType);
    cell.mColor = std::uint8_t(drop.mColor);
    cell.mLevel = std::uint8_t(drop.mLevel);
    cell.mRocketType = std::uint8_t(ERocketType::randomDir); // as rockets fall in
    return cell;
}

// Shows what a card places. A cover needs a cell to lie on, and some cards place nothing that a cell could hold.
void PieceLook::AddCard(Object& parent, const CardInfo& card, float room) {
    LevelFileCell cell = card.mPiece;
    const auto move = [&](EItemType kind, auto& cover) {
        if (card.GetItemType() != kind) return;
        cover = std::max(cell.mLevel, std::uint8_t(1));
        cell.mItemType = 0;
    };
    move(EItemType::bubble, cell.mBubble);
    move(EItemType::cage, cell.mCage);
    move(EItemType::chains, cell.mChains);
    move(EItemType::grass, cell.mGrass);
    move(EItemType::chainNet, cell.mChainNet);
    if (card.mIsEditCard) cell.mItemType = 0;
    Object& look = AddFitted(parent, cell, room);
    if (card.mIsCellCard) AddSprite(look, "cell", GetCentre(0, 0));
    else if (card.mIsEditCard) AddSprite(look, GetTargetSpriteName({card.GetItemType()}), GetCentre(0, 0));
    else if (card.GetItemType() == EItemType::none && !card.IsGate()) AddSprite(look, "badge_cross", GetCentre(0, 0));
}

void PieceLook::AddBoard(Object& parent, const EditorBoard& board) {
    Object& content = parent.AddChild("board");
    content.scale = {boardScale, boardScale};
    content.position = GetMiddle(board.mEditorLevelInfo.mBorder) * -boardScale;
    for (const LevelFileCell& cell : board.GetLevel().mCells) {
        if (cell.mOnBoard != 1) continue;
        Object& place = content.AddChild("cell");
        place.position = GetCorner(cell.mX, cell.mY);
        AddSprite(place, (cell.mX + cell.mY) % 2 ? "cell_alt" : "cell", GetCentre(0, 0), -1);
        AddPiece(place, cell);
        AddCovers(place, cell);
    }
}
