// The board of a jigsaw, the pieces that aren't on it yet, and the prizes for how many there are.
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
    PART(Object, mEffects); // over the board
    PART(Object, mList);    // where the loose ones lie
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
        mLoose.clear();
        if (!mPuzzle) return;
        mTextTitle->Show(fmt::format("{{{}}}", mPuzzle->GetTitle()));
        mBoard->Show(*mPuzzle);
        const std::vector<int> placed = mPuzzle->GetPlacedPieces();
        for (const int piece : mPuzzle->GetGotPieces())
            if (std::ranges::find(placed, piece) == placed.end()) MakeLoose(piece);
        ArrangeList(false);
    }

    void MakeLoose(int piece) {
        Object& made = mBoard->MakePiece(*mPuzzle, piece);
        made.catchesTaps = true;
        mLoose.push_back(&made);
        DragListener& listener = DragListener::Get(&made);
        listener.beginDrag = {this, [](Object* object, const PointerEvent&) {
                                  object->depth = 1; // over the others
                                  ScaleTo(object, 1, 0.2f);
                              }};
        listener.onDrag = {this, [this](Object* object, const PointerEvent& event) {
                               object->position = mBoard->GetContent().FromCanvas(event.position);
                           }};
        listener.endDrag = {this, [this](Object* object, const PointerEvent&) { Drop(*object); }};
    }

    // It snaps into its place from anywhere on that cell, and from beyond the board's edge on that side.
    void Drop(Object& object) {
        object.depth = 0;
        const int piece = object.Get<PuzzlePiece>()->GetPiece();
        const bool isInList = mList->GetRect().Contains(mList->FromCanvas(object.ToCanvas()));
        if (isInList || GetCell(object.position) != piece) return ArrangeList(true);
        std::erase(mLoose, &object);
        object.catchesTaps = false;
        mPuzzle->PlacePiece(piece);
        AudioManager::PlaySound("sound_puzzle_snap");
        MoveTo(&object, PlaceOf(piece), 0.2f).Then({this, [this, piece] {
                                                        ShowEffect(*mEffect_Collect, *mEffects, PlaceOf(piece));
                                                        if (mPuzzle->IsAllPlaced()) Celebrate();
                                                    }});
        ArrangeList(true);
    }

    void Celebrate() {
        ShowPieces(); // all in colour
        ShowEffect(*mEffect_Complete, *mEffects);
        AudioManager::PlaySound("qv_sound_create");
    }

    // The fewer there are, the larger.
    void ArrangeList(bool isAnimated) {
        const bool isRoomy = mLoose.size() <= 10;
        const int columns = isRoomy ? 5 : 6, rows = isRoomy ? 2 : 3;
        const float scale = isRoomy ? 0.6f : 0.48f;
        const Vec2 middle = mBoard->GetContent().FromCanvas(mList->ToCanvas()), room = mList->GetSize() - Vec2{24, 16};
        for (std::size_t i = 0; i < mLoose.size(); ++i) {
            const int column = int(i) % columns, row = int(i) / columns;
            const Vec2 slot{(float(column) + 0.5f) / float(columns) - 0.5f, 0.5f - (float(row) + 0.5f) / float(rows)};
            const Vec2 place = middle + Vec2{slot.x * room.x, slot.y * room.y};
            if (!isAnimated) {
                mLoose[i]->position = place;
                mLoose[i]->scale = {scale, scale};
            } else {
                MoveTo(mLoose[i], place, 0.2f, Ease::OutSine);
                ScaleTo(mLoose[i], scale, 0.2f);
            }
        }
    }

    // They belong to the picture of the present festival. Each counts the pieces since the one before.
    void ShowPrizes() {
        const int got = mPuzzle ? int(mPuzzle->GetGotPieces().size()) : 0;
        for (int step = 0, before = 0; step < int(mPrizeObj_List.size()); ++step) {
            PrizeChest& chest = *mPrizeObj_List[std::size_t(step)];
            chest.GetObject().SetActive(mPuzzle && mPuzzle == mManager.GetCurrentPicture());
            chest.Show(mManager.IsPrizeTaken(step), mManager.CanClaimStep(step));
            const int target = PuzzleActivityManager::Steps[std::size_t(step)], needed = target - before;
            const bool isCounted = chest.GetObject().IsActive() && got >= before;
            mProgress_List[std::size_t(step)]->text =
                isCounted ? fmt::format("{}/{}", std::min(got - before, needed), needed) : "";
            before = target;
        }
    }

    void OnPrizeTapped(int step) {
        const Prize prize = mManager.ClaimPrize(step);
        if (prize.IsEmpty())
            return mPrizeDetail->ShowDetail(PuzzleActivityManager::GetPrize(step),
                                            mPrizeObj_List[std::size_t(step)]->GetObject());
        ShowPrizes();
        mPrizeObj_List[std::size_t(step)]->Open();
        CallLater(PrizeChest::OpeningTime, {this, [prize] { ShowRewards(ListPrize(prize, LifeTime::largestUnit)); }});
    }

    Puzzle* mPuzzle = nullptr;
    std::vector<Object*> mLoose;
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
