// The window that lists all pictures of the jigsaw, with the pieces that lie on them.
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/widgets/LongList.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/Dialog.h"
#include "game/app/windows/PanelHelper.h"
#include "game/events/collect/jigsaw/PuzzleBoard.h"

#include <fmt/format.h>

#include <utility>

namespace {

// A picture with the pieces that lie on it, or one that is still to come.
class PuzzleListElement : public Component {
public:
    void SetPicture(Puzzle* puzzle) {
        mPuzzle = puzzle && puzzle->IsUnlocked() ? puzzle : nullptr;
        mBoard->GetObject().SetActive(mPuzzle);
        mUnknow->SetActive(!mPuzzle);
        mTextName->Show(mPuzzle ? fmt::format("{{{}}}", mPuzzle->GetTitle()) : "");
        mTextProgress->text = mPuzzle ? fmt::format("{}/{}", mPuzzle->GetGotPieces().size(), Puzzle::PieceCount) : "";
        if (mPuzzle) mBoard->ShowSaved(*mPuzzle);
    }

private:
    PART(PuzzleBoard, mBoard);
    PART(Object, mUnknow);
    PART(Label, mTextName);
    PART(Text, mTextProgress);

    void OnCreated() override {
        OnClick(&GetObject(), {this, [this] {
                                   if (mPuzzle) OpenPuzzle(*mPuzzle);
                                   else SimpleInfoTipWindow::Refuse(Localize("{StayTuned}").value_or(""));
                               }});
    }

    Puzzle* mPuzzle = nullptr;
};

// Shows the pictures three in a row, with places for those that are still to come.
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

    // The board of a picture may have changed while it was open over this window.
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

COMPONENT(PuzzleListElement);
COMPONENT(PuzzleListWindow);

} // namespace
