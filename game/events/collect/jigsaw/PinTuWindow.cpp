// The window of one jigsaw: its board, the pieces that aren't on it yet, and the prizes for how many there are.
#include "engine/layout/ScrollView.h"
#include "engine/picture/Frame.h"
#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/DragListener.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/widgets/ShowEffect.h"
#include "game/app/windows/Dialog.h"
#include "game/app/windows/PanelHelper.h"
#include "game/events/PrizeChest.h"
#include "game/events/PrizeDetail.h"
#include "game/events/collect/jigsaw/PuzzleBoard.h"
#include "game/shop/rewards/ShowRewards.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

namespace {

class PinTuWindow : public Dialog {
public:
    static inline Puzzle* sPicture = nullptr; // the one to show; none for that of the present festival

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

    void Close() override {
        if (mPuzzle && !IsClosing()) {
            mBoard->Show(*mPuzzle); // no piece is on its way any more
            mPuzzle->SavePicture(TakePicture(mBoard->GetObject()));
            RefreshPuzzleList();
        }
        Dialog::Close();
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
        made.Get<PuzzlePiece>()->SetLoose(true);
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

    // All pieces in the strip move up, but for the one under the finger: the others make room around it.
    void ArrangeStrip(const Object* dragged = nullptr) {
        SizeStrip();
        std::vector<Object*> pieces;
        for (const auto& piece : GetStrip().GetChildren()) pieces.push_back(piece.get());
        std::ranges::stable_sort(pieces, {}, [](const Object* piece) { return piece->position.x; });
        for (std::size_t i = 0; i < pieces.size(); ++i)
            if (pieces[i] != dragged) MoveTo(pieces[i], GetSlot(i), 0.2f);
    }

    void BeginDrag(Object* piece, const PointerEvent&) {
        const bool isInStrip = IsInStrip(*piece); // or on its way back
        mDirection = isInStrip ? DragDirection::none : DragDirection::vertical;
        mDragged = {};
        KillTweens(piece);
        if (!isInStrip) ScaleTo(piece, 1, 0.2f);
        piece->depth = -1; // over the others
    }

    // A piece that is pulled up or down leaves its place, while sideways the whole strip moves.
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
        const bool wasInStrip = IsInStrip(*piece);
        if (wasInStrip && !PicksUp(event)) return;
        piece->SetCanvasPosition(piece->ToCanvas() + event.delta); // the finger may hold it at an edge
        const bool isInStrip = IsOverStrip(piece->ToCanvas());
        if (wasInStrip != isInStrip) {
            if (wasInStrip) mLeftAt = piece->position.x;
            piece->SetParent(isInStrip ? GetStrip() : mBoard->GetContent());
            ScaleTo(piece, isInStrip ? listScale : 1, 0.2f);
        }
        if (wasInStrip || isInStrip) ArrangeStrip(piece);
    }

    // A piece snaps into its place from anywhere on that cell, and from beyond the board's edge on that side.
    void Drop(Object* object, const PointerEvent& event) {
        object->depth = 0;
        mScrollRect->OnPointer(event);
        if (IsInStrip(*object)) return ArrangeStrip();
        const int piece = object->Get<PuzzlePiece>()->GetPiece();
        if (PuzzleBoard::GetCell(object->position) != piece) return Return(object);
        object->catchesTaps = false;
        mPuzzle->PlacePiece(piece);
        AudioManager::PlaySound("sound_puzzle_snap");
        const Vec2 place = PuzzleBoard::GetPlace(piece);
        MoveTo(object, place, 0.2f).Then({this, [this, object, place] {
                                              object->Get<PuzzlePiece>()->SetLoose(false);
                                              ShowEffect(*mEffect_Collect, *mEffects, place);
                                              AudioManager::PlaySound("qv_sound_create");
                                              if (mPuzzle->IsAllPlaced()) Celebrate();
                                          }});
    }

    // Brings a piece back to where it came from.
    void Return(Object* piece) {
        MoveTo(piece, mBoard->GetContent().FromCanvas(GetStrip().ToCanvas({mLeftAt, 0})), 0.2f, Ease::OutSine)
            .Then({this, [this, piece] {
                       piece->SetParent(GetStrip());
                       ArrangeStrip();
                   }});
        ScaleTo(piece, listScale, 0.2f);
    }

    void Celebrate() {
        ShowPieces(); // all in colour
        ShowEffect(*mEffect_Complete, *mEffects);
    }

    // The prizes belong to the picture of the present festival, and are gone once they are taken. Each counts the
    // pieces since the one before.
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
        const Prize prize = mManager.ClaimPrize(step);
        if (prize.IsEmpty())
            return mPrizeDetail->ShowDetail(PuzzleActivityManager::GetPrize(step),
                                            mPrizeObj_List[std::size_t(step)]->GetObject());
        ShowPrizes();
        ShowRewards(ListPrize(prize, LifeTime::largestUnit));
    }

    enum class DragDirection { none, horizontal, vertical };

    Puzzle* mPuzzle = nullptr;
    DragDirection mDirection = DragDirection::none;
    Vec2 mDragged;     // since the drag began
    float mLeftAt = 0; // the place along the strip that the last piece left
};

COMPONENT(PinTuWindow);

} // namespace

void OpenPuzzle(Puzzle& picture) {
    PinTuWindow::sPicture = &picture;
    PanelHelper::Open("PinTuWindow");
}
