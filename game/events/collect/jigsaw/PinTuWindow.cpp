// The board of a jigsaw, the pieces that aren't on it yet, and the prizes for how many there are.
#include "engine/layout/ScrollView.h"
#include "engine/picture/Image.h"
#include "engine/picture/Mask.h"
#include "engine/scene/Tween.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/player/ShowRewards.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/DragListener.h"
#include "game/app/widgets/LongList.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/widgets/ShowEffect.h"
#include "game/app/windows/Dialog.h"
#include "game/app/windows/PanelHelper.h"
#include "game/events/PrizeChest.h"
#include "game/events/PrizeDetail.h"
#include "game/events/collect/jigsaw/PuzzleActivityManager.h"

#include <fmt/format.h>

#include <algorithm>

namespace {

constexpr float tile = 130;

// On the board, from its middle.
Vec2 PlaceOf(int piece) {
    constexpr float half = float(Puzzle::Side - 1) / 2;
    return Vec2{float(piece / Puzzle::Side) - half, float(piece % Puzzle::Side) - half} * tile;
}

// The cell below a point; what lies beyond an edge counts as the cell there.
int GetCell(Vec2 point) {
    const auto count = [](float way) { return std::clamp(int(way / tile + Puzzle::Side / 2.f), 0, Puzzle::Side - 1); };
    return count(point.x) * Puzzle::Side + count(point.y);
}

// A piece shows its part of the whole picture through its outline.
class PuzzlePiece : public Component {
public:
    void SetPiece(const Puzzle& puzzle, int piece) {
        mPiece = piece;
        mMask->picture = fmt::format("jigsaw_{}", puzzle.GetInfo().outlines[std::size_t(piece)]);
        mImage->picture = puzzle.GetPicture();
        mImage->GetObject().position = Vec2{} - PlaceOf(piece);
    }
    int GetPiece() const { return mPiece; }

private:
    PART(Mask, mMask);
    PART(Image, mImage);

    int mPiece = 0;
};

// The picture, grey until its last piece lies on it.
class PuzzleBoard : public Component {
public:
    void Show(const Puzzle& puzzle) {
        mContent->DestroyChildren();
        mImageDecolor->picture = puzzle.GetPicture();
        mImageDecolor->grey = puzzle.IsAllPlaced() ? 0 : 1;
        if (puzzle.IsAllPlaced()) return;
        for (const int piece : puzzle.GetPlacedPieces()) MakePiece(puzzle, piece).position = PlaceOf(piece);
    }

    Object& MakePiece(const Puzzle& puzzle, int piece) {
        Object& made = *(*mPieceTemplate)->Make(*mContent);
        made.Get<PuzzlePiece>()->SetPiece(puzzle, piece);
        made.SetActive(true);
        return made;
    }
    Object& GetContent() const { return *mContent; }

private:
    PART(Image, mImageDecolor);
    PART(Object, mContent); // holds the pieces, its middle is that of the board
    VALUE(const Template*, mPieceTemplate);
};

class PinTuWindow : public Dialog {
public:
    static inline Puzzle* sPicture = nullptr; // another one than that of the present festival

private:
    PART(PuzzleBoard, mBoard);
    PART(Object, mEffects);        // over the board
    PART(ScrollView, mScrollRect); // the strip in which the loose ones lie side by side
    PARTS(PrizeChest, mPrizeObj_List);
    PARTS(Text, mProgress_List);
    PART(PrizeDetail, mPrizeDetail);
    VALUE(const Template*, mEffect_Collect);
    VALUE(const Template*, mEffect_Complete);

    PuzzleActivityManager& mManager = PuzzleActivityManager::GetInstance();

    void OnCreated() override {
        Dialog::OnCreated();
        for (std::size_t i = 0; i < mPrizeObj_List.size(); ++i)
            OnClick(&mPrizeObj_List[i]->GetObject(), {this, [this, i] { OnPrizeTapped(int(i)); }});
    }

    void OnShown() override {
        Dialog::OnShown();
        mPuzzle = std::exchange(sPicture, nullptr);
        if (!mPuzzle) mPuzzle = mManager.GetCurrentPicture();
        ShowPieces();
        ShowPrizes();
    }

    void ShowPieces() {
        GetStrip().DestroyChildren();
        if (!mPuzzle) return;
        mTextTitle->Show(fmt::format("{{{}}}", mPuzzle->GetTitle()));
        mBoard->Show(*mPuzzle);
        const std::vector<int> placed = mPuzzle->GetPlacedPieces();
        for (const int piece : mPuzzle->GetGotPieces())
            if (std::ranges::find(placed, piece) == placed.end()) MakeLoose(piece);
        SizeStrip();
        GetStrip().SetAnchoredPosition({});
    }

    // The strip

    static constexpr float slot = 125, listScale = 0.6f;

    Object& GetStrip() const { return *mScrollRect->GetContent(); }
    bool IsInStrip(const Object& piece) const { return piece.GetParent() == &GetStrip(); }
    bool IsOverStrip(Vec2 point) const {
        const Object& view = mScrollRect->GetObject();
        return view.GetRect().Contains(view.FromCanvas(point));
    }
    static Vec2 GetSlot(std::size_t index) { return {(float(index) + 0.5f) * slot, 0}; }

    void SizeStrip() {
        Object& strip = GetStrip();
        strip.SetSize({slot * float(strip.GetChildren().size()), strip.GetSize().y});
    }

    void MakeLoose(int piece) {
        Object& made = mBoard->MakePiece(*mPuzzle, piece);
        made.SetParent(GetStrip(), false);
        made.SetAnchors({0, 0.5f}, {0, 0.5f}); // it stays there when the strip grows
        made.position = GetSlot(GetStrip().GetChildren().size() - 1);
        made.scale = {listScale, listScale};
        made.catchesTaps = true;
        DragListener& listener = DragListener::Get(&made);
        listener.beginDrag = {this, &PinTuWindow::BeginDrag};
        listener.onDrag = {this, &PinTuWindow::Drag};
        listener.endDrag = {this, &PinTuWindow::Drop};
    }

    // All move up, but for the one under the finger: the others make room around it.
    void ArrangeStrip(const Object* dragged = nullptr) {
        SizeStrip();
        std::vector<Object*> pieces;
        for (const auto& piece : GetStrip().GetChildren()) pieces.push_back(piece.get());
        std::ranges::stable_sort(pieces, {}, [](const Object* piece) { return piece->position.x; });
        for (std::size_t i = 0; i < pieces.size(); ++i)
            if (pieces[i] != dragged) MoveTo(pieces[i], GetSlot(i), 0.2f);
    }

    void BeginDrag(Object* piece, const PointerEvent&) {
        mDirection = DragDirection::none;
        mDragged = {};
        KillTweens(piece); // it may be on its way back
        if (!IsInStrip(*piece)) ScaleTo(piece, 1, 0.2f);
        piece->depth = 1; // over the others
    }

    // Pulled up or down a piece leaves its place. Sideways the whole strip moves.
    bool PicksUp(const PointerEvent& event) {
        constexpr float wayToScroll = 20, wayToPick = 5;
        mDragged += event.delta;
        if (mDirection == DragDirection::none && std::abs(mDragged.x) > wayToScroll) {
            mDirection = DragDirection::horizontal;
            mScrollRect->OnPointer({PointerKind::BeginDrag, event.position, {mDragged.x, 0}});
        } else if (mDirection == DragDirection::none && std::abs(mDragged.y) > wayToPick) {
            mDirection = DragDirection::vertical;
        }
        if (mDirection == DragDirection::horizontal) mScrollRect->OnPointer(event);
        return mDirection == DragDirection::vertical;
    }

    void Drag(Object* piece, const PointerEvent& event) {
        const bool wasInStrip = IsInStrip(*piece), isInStrip = IsOverStrip(event.position);
        if (wasInStrip && !PicksUp(event)) return;
        if (wasInStrip != isInStrip) {
            if (wasInStrip) mLeftAt = piece->position;
            piece->SetParent(isInStrip ? GetStrip() : mBoard->GetContent());
            ScaleTo(piece, isInStrip ? listScale : 1, 0.2f);
        }
        piece->SetCanvasPosition(event.position);
        if (wasInStrip || isInStrip) ArrangeStrip(piece);
    }

    // It snaps into its place from anywhere on that cell, and from beyond the board's edge on that side.
    void Drop(Object* object, const PointerEvent& event) {
        object->depth = 0;
        mScrollRect->OnPointer(event);
        if (IsInStrip(*object)) return ArrangeStrip();
        const int piece = object->Get<PuzzlePiece>()->GetPiece();
        if (GetCell(object->position) != piece) return Return(object);
        object->catchesTaps = false;
        mPuzzle->PlacePiece(piece);
        AudioManager::PlaySound("sound_puzzle_snap");
        MoveTo(object, PlaceOf(piece), 0.2f).Then({this, [this, piece] {
                                                       ShowEffect(*mEffect_Collect, *mEffects, PlaceOf(piece));
                                                       if (mPuzzle->IsAllPlaced()) Celebrate();
                                                   }});
    }

    // To where it came from.
    void Return(Object* piece) {
        MoveTo(piece, mBoard->GetContent().FromCanvas(GetStrip().ToCanvas(mLeftAt)), 0.2f, Ease::OutSine)
            .Then({this, [this, piece] {
                       piece->SetParent(GetStrip());
                       ArrangeStrip();
                   }});
        ScaleTo(piece, listScale, 0.2f);
    }

    void Celebrate() {
        ShowPieces(); // all in colour
        ShowEffect(*mEffect_Complete, *mEffects);
        AudioManager::PlaySound("qv_sound_create");
    }

    // They belong to the picture of the present festival, and are gone once they are taken. Each counts the pieces since
    // the one before.
    void ShowPrizes() {
        const int got = mPuzzle ? int(mPuzzle->GetGotPieces().size()) : 0;
        for (int step = 0, before = 0; step < int(mPrizeObj_List.size()); ++step) {
            PrizeChest& chest = *mPrizeObj_List[std::size_t(step)];
            const bool isOffered = mPuzzle && mPuzzle == mManager.GetCurrentPicture() && !mManager.IsPrizeTaken(step);
            chest.GetObject().SetActive(isOffered);
            chest.Show(false, mManager.CanClaimStep(step));
            const int target = PuzzleActivityManager::Steps[std::size_t(step)], needed = target - before;
            mProgress_List[std::size_t(step)]->text =
                isOffered && got >= before ? fmt::format("{}/{}", std::min(got - before, needed), needed) : "";
            before = target;
        }
    }

    void OnPrizeTapped(int step) {
        if (mManager.IsPrizeTaken(step)) return; // it is just opening
        const Prize prize = mManager.ClaimPrize(step);
        if (prize.IsEmpty())
            return mPrizeDetail->ShowDetail(PuzzleActivityManager::GetPrize(step),
                                            mPrizeObj_List[std::size_t(step)]->GetObject());
        mPrizeObj_List[std::size_t(step)]->Open();
        CallLater(PrizeChest::OpeningTime, {this, [this, prize] {
                                                ShowPrizes();
                                                ShowRewards(ListPrize(prize, LifeTime::largestUnit));
                                            }});
    }

    enum class DragDirection { none, horizontal, vertical };

    Puzzle* mPuzzle = nullptr;
    DragDirection mDirection = DragDirection::none;
    Vec2 mDragged; // since the drag began
    Vec2 mLeftAt;  // where in the strip the last piece was picked up
};

// A picture with the pieces that lie on it, or one that is still to come.
class PuzzleListElement : public Component {
public:
    void SetPicture(Puzzle* puzzle) {
        mPuzzle = puzzle && puzzle->IsUnlocked() ? puzzle : nullptr;
        mBoard->GetObject().SetActive(mPuzzle);
        mUnknow->SetActive(!mPuzzle);
        mTextName->Show(mPuzzle ? fmt::format("{{{}}}", mPuzzle->GetTitle()) : "");
        mTextProgress->text = mPuzzle ? fmt::format("{}/{}", mPuzzle->GetGotPieces().size(), Puzzle::PieceCount) : "";
        if (mPuzzle) mBoard->Show(*mPuzzle);
    }

private:
    PART(PuzzleBoard, mBoard);
    PART(Object, mUnknow);
    PART(Label, mTextName);
    PART(Text, mTextProgress);

    void OnCreated() override {
        OnClick(&GetObject(), {this, [this] {
                                   if (mPuzzle) OpenPuzzle(*mPuzzle);
                                   else SimpleInfoTipWindow::Open(Localize("{StayTuned}").value_or(""));
                               }});
    }

    Puzzle* mPuzzle = nullptr;
};

// All pictures, and places for more, three in a row.
class PuzzleListWindow : public Dialog {
    PART(LongList, mWarpContent);

    static constexpr int Columns = 3, StillToCome = 8;

    void OnCreated() override {
        Dialog::OnCreated();
        mWarpContent->SetRows({this, &PuzzleListWindow::FillRow});
    }

    void OnShown() override {
        Dialog::OnShown();
        Refresh(true);
    }

    // A board that was open over it has changed.
    void OnUpdate() override {
        const bool isCovered = PanelHelper::IsShown("PinTuWindow");
        if (std::exchange(mIsCovered, isCovered) && !isCovered) Refresh(false);
    }

    void Refresh(bool toTop) { mWarpContent->SetCount((CountPlaces() + Columns - 1) / Columns, toTop); }

    static int CountPlaces() { return int(PuzzleActivityManager::GetInstance().GetPictures().size()) + StillToCome; }

    void FillRow(Object* row, int index) {
        const auto& pictures = PuzzleActivityManager::GetInstance().GetPictures();
        int place = index * Columns;
        for (PuzzleListElement* const element : row->GetAll<PuzzleListElement>()) {
            element->GetObject().SetActive(place < CountPlaces());
            element->SetPicture(place < int(pictures.size()) ? pictures[std::size_t(place)].get() : nullptr);
            ++place;
        }
    }

    bool mIsCovered = false;
};

COMPONENT(PuzzlePiece);
COMPONENT(PuzzleBoard);
COMPONENT(PinTuWindow);
COMPONENT(PuzzleListElement);
COMPONENT(PuzzleListWindow);

} // namespace

void OpenPuzzle(Puzzle& picture) {
    PinTuWindow::sPicture = &picture;
    PanelHelper::Open("PinTuWindow");
}
