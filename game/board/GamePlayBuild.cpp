// Puts pieces and cells on the board, with their views, and takes them away.
#include "engine/base/Log.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "engine/scene/World.h"
#include "game/board/GamePlay.h"
#include "game/board/elements/BoardMask.h"
#include "game/board/elements/ElementTemplates.h"
#include "game/board/records/BoardSpace.h"
#include "game/board/records/ItemTraits.h"

#include <algorithm>

ItemData GamePlay::CreateItemData(const LevelFileCell& cell) {
    ItemData item = CreateItem(cell);
    switch (item.mItemType) {
        case EItemType::magicPotion:
            if (item.mColor == EColorType::autoMax) item.mColor = EColorType::green;
            break;
        case EItemType::compass:
            if (item.mDir == EDir::none) item.mDir = EDir(mRandom.Range(1, 5));
            break;
        case EItemType::penguin:
            if (item.mOpenStatus == EOpenStatus::none) DrawOpenValues(item);
            break;
        case EItemType::rocket:
            if (item.mRocketType == ERocketType::randomDir) DrawOpenValues(item);
            break;
        case EItemType::big_rocket: item.mLevel = 10; break; // charges that it needs
        case EItemType::mouse: break;
        default: DrawOpenValues(item);
    }
    PutOnPath(item);
    return item;
}

ItemData& GamePlay::AddElement(ItemData item, Vec2 viewPosition) {
    item.mIndex = int(mItems.size());
    ItemData& added = Keep(std::move(item));
    mItems.push_back(&added);
    ForEachCoveredCell(added, [&](CellData& cell) {
        cell.mItemIndex = added.mIndex;
        cell.mBlockCount += IsIceBreaker(added.mItemType); // the machine's view frees them, one by one
    });
    mItemViews.push_back(CreateElementObject(added, viewPosition));
    return added;
}

ItemElement* GamePlay::DetachElement(ItemData& item) {
    ForEachCoveredCell(item, [&](CellData& cell) {
        if (cell.mItemIndex == item.mIndex) cell.mItemIndex = -1;
    });
    mItems[std::size_t(item.mIndex)] = nullptr;
    return std::exchange(mItemViews[std::size_t(item.mIndex)], {}).Get();
}

void GamePlay::RemoveElement(ItemData& item) {
    if (ItemElement* const view = DetachElement(item)) view->GetObject().Destroy();
}

// Many kinds share a class and its template. Without looks a piece has only the class, which carries it through its
// falls and may hold rules of its kind.
ItemElement* GamePlay::CreateElementObject(ItemData& item, Vec2 position) {
    const ElementTemplate& kind = GetElementTemplate(item);
    const Template* look = hasLooks ? Template::Get(kind.name) : nullptr;
    if (hasLooks && !look) look = Template::Get(kind.type);
    Object* object = look ? look->Make(*mContent) : nullptr;
    if (!object) {
        object = &mContent->AddChild(std::string(kind.name), false);
        const auto& types = GetComponentTypes();
        const auto own = types.find(kind.name);
        (own == types.end() ? types.find(kind.type) : own)->second(*object);
    }
    object->position = position;
    object->SetActive(true);
    ItemElement* const view = object->Get<ItemElement>();
    if (view) view->SetData(item);
    return view;
}

Object& GamePlay::MakeEffect(std::string_view look, Vec2 point) {
    const bool isSeen = hasLooks && !look.empty();
    const Template* const made = isSeen ? Template::Get(look) : nullptr;
    if (isSeen && !made) LogError("there is no effect {}", look);
    Object* object = made ? made->Make(*mContent) : nullptr;
    if (!object) object = &mContent->AddChild(std::string(look), false);
    object->position = point;
    object->SetActive(true);
    return *object;
}

void GamePlay::PlayEffect(std::string_view look, Vec2 point, float seconds, float scale) {
    if (!hasLooks || look.empty()) return;
    Object& effect = MakeEffect(look, point);
    effect.scale = effect.scale * scale;
    CallLater(seconds, {this, [gone = Ref<Object>(&effect)] {
                            if (gone) gone->Destroy();
                        }});
}

ItemElement* GamePlay::GetItemView(int index) const {
    return unsigned(index) < mItemViews.size() ? mItemViews[std::size_t(index)].Get() : nullptr;
}
CellElement* GamePlay::GetCellView(const CellData& cell) const {
    return unsigned(cell.mViewIndex) < mCellViews.size() ? mCellViews[std::size_t(cell.mViewIndex)].Get() : nullptr;
}
void GamePlay::RefreshElementView(int index) {
    if (ItemElement* const view = GetItemView(index)) view->Refresh();
}
void GamePlay::RefreshCellView(const CellData& cell) {
    if (CellElement* const view = GetCellView(cell)) view->Refresh();
}

TeleportKind GamePlay::GetTeleportKind(CellPos cell) const {
    const CellData* const data = GetCell(cell);
    return data ? data->mTeleportKind : TeleportKind::none;
}
bool GamePlay::IsTopCellOfColumn(int x, int y) const {
    for (int above = y + 1; above <= mBorder.mMaxY; ++above)
        if (GetCell(x, above)) return false;
    return GetCell(x, y);
}

void GamePlay::CreateBoardObjects(const std::vector<LevelFileCell>& cells) {
    if (hasLooks) {
        Object* const mask = GetObject().Find("mask");
        (mask ? *mask : GetObject().AddChild("mask")).GetOrAdd<BoardMask>().Cover(*this);
    }
    const Template* const look = hasLooks ? Template::Get("CellElement") : nullptr;
    ForEachCell([&](CellData& cell) {
        Object* const object = look ? look->Make(*mCellContent) : nullptr;
        if (!object) return;
        object->position = GetCorner(cell.mX, cell.mY);
        object->SetActive(true);
        cell.mViewIndex = int(mCellViews.size());
        mCellViews.push_back(object->Get<CellElement>());
        mCellViews.back()->SetData(cell);
    });

    std::vector<LevelFileCell> pieces = cells;
    std::erase_if(pieces, [](const LevelFileCell& cell) { return cell.mItemType == 0; });
    std::ranges::sort(pieces, {}, [](const LevelFileCell& cell) { return std::pair(cell.mX, cell.mY); });
    for (const LevelFileCell& piece : pieces) AddElement(CreateItemData(piece), GetCorner(piece.mX, piece.mY));
    mLinkedGroups = FindPartGroups(*this, EItemType::shelf);
    mCementWallGroups = FindPartGroups(*this, EItemType::cementWall);
    ShowOffBoardPages();
}

// The level opens with a look at its last page, and then scrolls up to the first. What is shown of later pages is only
// a picture, so it must not use up the game's random numbers.
void GamePlay::ShowOffBoardPages() {
    const auto& cells = mGameStatus.mOffBoardCells;
    if (cells.empty()) return;
    const Random before = mRandom;
    int lowest = mBorder.mMinY;
    for (const LevelFileCell& cell : cells) {
        lowest = std::min(lowest, cell.mY);
        if (!hasLooks || cell.mItemType == 0) continue;
        ItemData& item = Keep(CreateItemData(cell));
        item.mHasBell = false; // it is drawn when the page comes
        mEntryViews.push_back(CreateElementObject(item, GetCorner(cell.mX, cell.mY)));
    }
    mRandom = before;
    mContent->position.y = float(mBorder.mMinY - lowest) * cellSize;
    mGameStatus.mEntryTime = mContent->position.y / 5;
    mGameStatus.mBoardLocked = true;
}

void GamePlay::PlayBoardEntry() {
    if (mGameStatus.mOffBoardCells.empty()) return;
    mEntryScroll = MoveTo(mContent, {0, 0}, mGameStatus.mEntryTime, Ease::Linear);
    mEntryScroll.Delay(0.5f).Then({this, &GamePlay::EndBoardEntry});
}

void GamePlay::EndBoardEntry() {
    for (const Ref<ItemElement>& view : std::exchange(mEntryViews, {}))
        if (view) view->GetObject().Destroy();
    UnlockBoardAfter(0);
}

// Small boards are shown a little larger. What lies above the board on the screen pushes it down.
void GamePlay::FitCamera() {
    const Vec2 screen = GetWorld().GetRoot().GetSize();
    const bool isTall = screen.y >= 2 * screen.x;
    const int width = mBorder.mMaxX - mBorder.mMinX + 1, height = mBorder.mMaxY - mBorder.mMinY + 1;
    const float scale = (isTall ? width : std::max(width, height)) <= 8 ? 1.125f : 1;
    const float drop = IsLevelKind(LevelKind::time_limited_level) ? 2.58f : 0.28f;
    mShakeTween.Kill();
    mGameStatus.mBoardScale = scale;
    GetObject().scale = {scale, scale};
    GetObject().position = (GetMiddle(mBorder) + Vec2{0, drop}) * -scale;
}
