// The board of a jigsaw, the pieces that aren't on it yet, and the prizes for how many there are.
#include "engine/Image.h"
#include "engine/Mask.h"
#include "engine/Tween.h"
#include "game/app/AudioManager.h"
#include "game/app/Dialog.h"
#include "game/app/DragListener.h"
#include "game/app/PanelHelper.h"
#include "game/app/PointerListener.h"
#include "game/app/ShowRewards.h"
#include "game/events/PrizeList.h"
#include "game/events/collect/jigsaw/PuzzleActivityManager.h"

#include <fmt/format.h>

#include <algorithm>

namespace {

constexpr float tile = 130, listScale = 0.42f;

// On the board, from its middle.
Vec2 PlaceOf(int piece) {
    constexpr float half = float(Puzzle::Side - 1) / 2;
    return Vec2{float(piece / Puzzle::Side) - half, float(piece % Puzzle::Side) - half} * tile;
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

class PinTuWindow : public Dialog {
public:
    static inline Puzzle* sPicture = nullptr; // another one than that of the present festival

private:
    PART(Image, mImageDecolor);
    PART(Object, mContent); // holds the pieces, its middle is that of the board
    PART(Object, mList);    // where the loose ones lie
    PARTS(Image, mPrizeObj_List);
    PARTS(Text, mProgress_List);
    PART(Object, mBlock);
    PART(Object, mPrizeDetail);
    PART(PrizeList, mPrizes);
    VALUE(const Template*, mPieceTemplate);

    PuzzleActivityManager& mManager = PuzzleActivityManager::GetInstance();

    void OnCreated() override {
        Dialog::OnCreated();
        for (std::size_t i = 0; i < mPrizeObj_List.size(); ++i)
            OnClick(&mPrizeObj_List[i]->GetObject(), {this, [this, i] { OnPrizeTapped(int(i)); }});
        OnClick(mBlock, {this, [this] { ShowDetail(-1); }});
    }

    void OnShown() override {
        Dialog::OnShown();
        mPuzzle = std::exchange(sPicture, nullptr);
        if (!mPuzzle) mPuzzle = mManager.GetCurrentPicture();
        ShowDetail(-1);
        ShowPieces();
        ShowPrizes();
    }

    void ShowPieces() {
        mContent->DestroyChildren();
        mLoose.clear();
        if (!mPuzzle) return;
        mTextTitle->Show(fmt::format("{{{}}}", mPuzzle->GetTitle()));
        mImageDecolor->picture = mPuzzle->GetPicture();
        mImageDecolor->grey = mPuzzle->IsAllPlaced() ? 0 : 1;
        if (mPuzzle->IsAllPlaced()) return;
        const std::vector<int> placed = mPuzzle->GetPlacedPieces();
        for (const int piece : placed) MakePiece(piece).position = PlaceOf(piece);
        for (const int piece : mPuzzle->GetGotPieces())
            if (std::ranges::find(placed, piece) == placed.end()) MakeLoose(piece);
        ArrangeList(false);
    }

    Object& MakePiece(int piece) {
        Object& made = *(*mPieceTemplate)->Make(*mContent);
        made.Get<PuzzlePiece>()->SetPiece(*mPuzzle, piece);
        made.SetActive(true);
        return made;
    }

    void MakeLoose(int piece) {
        Object& made = MakePiece(piece);
        made.scale = {listScale, listScale};
        made.catchesTaps = true;
        mLoose.push_back(&made);
        DragListener& listener = DragListener::Get(&made);
        listener.beginDrag = {this, [](Object* object, const PointerEvent&) {
                                  object->depth = 1; // over the others
                                  ScaleTo(object, 1, 0.2f);
                              }};
        listener.onDrag = {this, [this](Object* object, const PointerEvent& event) {
                               object->position = mContent->FromCanvas(event.position);
                           }};
        listener.endDrag = {this, [this](Object* object, const PointerEvent&) { Drop(*object); }};
    }

    // It snaps when it lies within half a piece of its place.
    void Drop(Object& object) {
        object.depth = 0;
        const int piece = object.Get<PuzzlePiece>()->GetPiece();
        const Vec2 way = object.position - PlaceOf(piece);
        if (std::abs(way.x) > tile / 2 || std::abs(way.y) > tile / 2) return ArrangeList(true);
        std::erase(mLoose, &object);
        object.catchesTaps = false;
        mPuzzle->PlacePiece(piece);
        AudioManager::PlaySound("sound_puzzle_snap");
        MoveTo(&object, PlaceOf(piece), 0.2f).Then({this, [this] {
                                                        if (mPuzzle->IsAllPlaced()) ShowPieces();
                                                    }});
        ArrangeList(true);
    }

    void ArrangeList(bool isAnimated) {
        const Vec2 middle = mContent->FromCanvas(mList->ToCanvas()), room = mList->GetSize();
        for (std::size_t i = 0; i < mLoose.size(); ++i) {
            const Vec2 slot{(float(i % 8) + 0.5f) / 8 - 0.5f, i < 8 ? 0.25f : -0.25f};
            const Vec2 place = middle + Vec2{slot.x * room.x, slot.y * room.y};
            if (!isAnimated) mLoose[i]->position = place;
            else {
                MoveTo(mLoose[i], place, 0.2f, Ease::OutSine);
                ScaleTo(mLoose[i], listScale, 0.2f);
            }
        }
    }

    // Prizes belong to the picture of the present festival.
    void ShowPrizes() {
        const int got = mPuzzle ? int(mPuzzle->GetGotPieces().size()) : 0;
        for (int step = 0; step < int(mPrizeObj_List.size()); ++step) {
            const bool isTaken = mManager.IsPrizeTaken(step);
            mPrizeObj_List[std::size_t(step)]->picture = isTaken                       ? "chest_gold_open"
                                                         : mManager.CanClaimStep(step) ? "chest_gold"
                                                                                       : "chest_wood";
            const int target = PuzzleActivityManager::Steps[std::size_t(step)];
            mProgress_List[std::size_t(step)]->text = fmt::format("{}/{}", std::min(got, target), target);
        }
    }

    void OnPrizeTapped(int step) {
        const Prize prize = mManager.ClaimPrize(step);
        if (prize.IsEmpty()) return ShowDetail(step);
        ShowPrizes();
        ShowRewards(ListPrize(prize, LifeTime::largestUnit));
    }

    void ShowDetail(int step) {
        mBlock->SetActive(step >= 0);
        mPrizeDetail->SetActive(step >= 0);
        if (step >= 0) mPrizes->Show(PuzzleActivityManager::GetPrize(step));
    }

    Puzzle* mPuzzle = nullptr;
    std::vector<Object*> mLoose;
};

// All pictures, with how many pieces there are.
class PuzzleListElement : public Component {
public:
    void SetPicture(Puzzle& puzzle) {
        mPuzzle = &puzzle;
        mIcon->picture = puzzle.GetPicture();
        mIcon->grey = puzzle.IsAllPlaced() ? 0 : 1;
        mTextName->Show(fmt::format("{{{}}}", puzzle.GetTitle()));
        mTextProgress->text = fmt::format("{}/{}", puzzle.GetGotPieces().size(), Puzzle::PieceCount);
    }

private:
    PART(Image, mIcon);
    PART(Label, mTextName);
    PART(Text, mTextProgress);

    void OnCreated() override {
        OnClick(&GetObject(), {this, [this] {
                                   PinTuWindow::sPicture = mPuzzle;
                                   PanelHelper::Open("PinTuWindow");
                               }});
    }

    Puzzle* mPuzzle = nullptr;
};

class PuzzleListWindow : public Dialog {
    PARTS(PuzzleListElement, mElementList);
    PART(Object, mUnknown); // what is still to come

    void OnShown() override {
        Dialog::OnShown();
        const auto& pictures = PuzzleActivityManager::GetInstance().GetPictures();
        for (std::size_t i = 0; i < mElementList.size(); ++i) {
            mElementList[i]->GetObject().SetActive(i < pictures.size());
            if (i < pictures.size()) mElementList[i]->SetPicture(*pictures[i]);
        }
        mUnknown->SetActive(pictures.empty());
    }
};

const ComponentType<PuzzlePiece> piece("PuzzlePiece");
const ComponentType<PinTuWindow> board("PinTuWindow");
const ComponentType<PuzzleListElement> element("PuzzleListElement");
const ComponentType<PuzzleListWindow> list("PuzzleListWindow");

} // namespace
