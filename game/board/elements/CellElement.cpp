// Most cells have no cover, so pictures of covers are only made when a cell first needs them.
#include "game/board/elements/CellElement.h"

#include "engine/picture/Sprite.h"
#include "engine/scene/World.h"
#include "game/board/GamePlay.h"
#include "game/board/elements/CellBorder.h"
#include "game/board/elements/ItemElement.h"
#include "game/board/records/BoardSpace.h"

COMPONENT(CellElement);

// Pieces have sorting order 0, and covers lie just in front of the piece on their cell.
static constexpr int groundOrder = -10, frameOrder = -9, gateOrder = -2, bubbleOrder = 2;

void CellElement::SetData(CellData& data) {
    mData = &data;
    ShowGround();
    ShowGate();
    Refresh();
}

// Quick fingers slip, so the cell under a finger that lifts is tapped.
bool CellElement::OnPointer(const PointerEvent& event) {
    if (event.kind == PointerKind::Lift) GamePlay::GetInstance()->TapCell({mData->mX, mData->mY});
    return event.kind == PointerKind::Press || event.kind == PointerKind::Lift;
}

Sprite& CellElement::AddSprite(const std::string& picture, Vec2 position, int order) {
    return AddSprite(GetObject(), picture, position, order);
}
Sprite& CellElement::AddSprite(Object& parent, const std::string& picture, Vec2 position, int order) {
    Object& object = parent.AddChild(picture);
    object.position = GetCentre(0, 0) + position;
    Sprite& sprite = object.Add<Sprite>();
    sprite.picture = picture;
    sprite.sortingOrder = order;
    return sprite;
}

void CellElement::ShowGround() {
    Object& ground = GetObject().AddChild("ground");
    AddSprite(ground, (mData->mX + mData->mY) % 2 ? "cell_alt" : "cell", {}, groundOrder);
    const auto hasCell = [](CellPos cell) { return GamePlay::GetInstance()->GetCell(cell) != nullptr; };
    for (const BorderPiece& piece : GetBorder(hasCell, {mData->mX, mData->mY}))
        AddSprite(ground, piece.picture, piece.position, frameOrder).GetObject().scale = piece.scale;
}

// Pieces fall into an entry at its lower edge, and come out of an exit at its upper one.
void CellElement::ShowGate() {
    if (mData->mTeleportKind == TeleportKind::none) return;
    const bool isEntry = mData->mTeleportKind == TeleportKind::tpIn;
    const Sprite& gate =
        AddSprite(isEntry ? "warp_in" : "warp_out", {0, isEntry ? -0.36f : 0.368f}, isEntry ? bubbleOrder : gateOrder);
    ScaleTo(&gate, {1.05f, 1.25f}, 0.9f, Ease::InOutSine).Yoyo();
}

void CellElement::Refresh() {
    ShowCover(Bubble, "bubble", mData->mBubble);
    ShowCover(Cage, "cage_" + std::to_string(mData->mCage), mData->mCage);
    ShowCover(Chains, "chains_" + std::to_string(mData->mChains), mData->mChains);
    ShowCover(Grass, "grass", mData->mGrass);
    ShowCover(ChainNet, "chain_net", mData->mChainNet);
    RefreshChainNetLinks();
}

void CellElement::ShowCover(Cover cover, const std::string& picture, int level) {
    Ref<Object>& object = mCovers[cover];
    if (level > 0 && !object) {
        object = &AddSprite(picture, {}, cover == Bubble ? bubbleOrder : 0).GetObject();
        object->depth = ItemElement::GetDepth(mData->mX, mData->mY) - 0.001f;
    }
    if (!object) return;
    object->SetActive(level > 0);
    Sprite& look = *object->Get<Sprite>();
    if (level <= 0 || look.picture == picture) return;
    look.picture = picture;
    Sway(cover, 0, 8);
}

// Links this net to those on the right and below. Those of the top row hang on the frame.
void CellElement::RefreshChainNetLinks() {
    for (const Ref<Object>& link : std::exchange(mLinks, {}))
        if (link) link->Destroy();
    if (mData->mChainNet <= 0) return;
    const GamePlay& game = *GamePlay::GetInstance();
    const auto add = [&](int x, int y) {
        mLinks.push_back(&AddSprite("chain_net_link", Vec2{float(x), float(y)} * (cellSize / 2), 1).GetObject());
    };
    const auto hasNet = [&](int x, int y) {
        const CellData* const next = game.GetCell(mData->mX + x, mData->mY + y);
        return next && next->mChainNet > 0;
    };
    const bool isTop = game.IsTopCellOfColumn(mData->mX, mData->mY);
    if (isTop) add(0, 1);
    if (isTop && hasNet(1, 0) && game.IsTopCellOfColumn(mData->mX + 1, mData->mY)) add(1, 1);
    if (hasNet(1, 0)) add(1, 0);
    if (hasNet(0, -1)) add(0, -1);
}

bool CellElement::IsRested() {
    const float now = GetWorld().GetSeconds();
    if (now - mLastReaction <= 0.75f) return false;
    mLastReaction = now;
    return true;
}

void CellElement::Sway(Cover cover, float delay, float degrees) {
    Object* const object = mCovers[cover];
    if (!object || !object->IsActive()) return;
    Sequence(object)
        .Wait(delay)
        .Append(RotateTo(object, degrees, 0.1f))
        .Append(RotateTo(object, -degrees * 0.7f, 0.15f, Ease::InOutSine))
        .Append(RotateTo(object, degrees * 0.3f, 0.15f, Ease::InOutSine))
        .Append(RotateTo(object, 0, 0.15f, Ease::InOutSine));
}

void CellElement::PlayGrassShake(int index) {
    if (IsRested()) Sway(Grass, 0.05f * float(index), 8);
}
void CellElement::PlayChainNetShake(int index) {
    if (IsRested()) Sway(ChainNet, 0.05f * float(index), 4);
}
void CellElement::PlayChainNetClick() {
    if (IsRested()) Sway(ChainNet, 0, 8);
}

void CellElement::PlayClickShake() { ItemElement::ShakeForTap(mClickTween, mCovers[Cage]); }
void CellElement::PlayRopeClick() {
    Sway(Chains, 0, 12);
    PlaySound("qv_sound_button_clicked");
}
