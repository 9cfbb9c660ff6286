// The window that lists all pictures of the jigsaw, each as the player left it.
#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/widgets/LongList.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/Dialog.h"
#include "game/app/windows/PanelHelper.h"
#include "game/events/collect/jigsaw/PuzzleActivityManager.h"

#include <fmt/format.h>

namespace {

// A picture, grey until its board has been closed for the first time, or one that is still to come.
class PuzzleListElement : public Component {
public:
    void SetPicture(Puzzle* puzzle) {
        mPuzzle = puzzle && puzzle->IsUnlocked() ? puzzle : nullptr;
        mIcon->GetObject().SetActive(mPuzzle);
        mUnknow->SetActive(!mPuzzle);
        mTextName->Show(mPuzzle ? fmt::format("{{{}}}", mPuzzle->GetTitle()) : "");
        mTextProgress->text = mPuzzle ? fmt::format("{}/{}", mPuzzle->GetGotPieces().size(), Puzzle::PieceCount) : "";
        if (!mPuzzle) return;
        const bool isSaved = mPuzzle->HasSavedPicture();
        mIcon->picture = isSaved ? mPuzzle->GetSavedPicture() : mPuzzle->GetPicture();
        mIcon->grey = isSaved ? 0 : 1;
    }

private:
    PART(Image, mIcon);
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
public:
    void Refresh(bool toTop) { mWarpContent->SetCount((CountPlaces() + Columns - 1) / Columns, toTop); }

private:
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
};

COMPONENT(PuzzleListElement);
COMPONENT(PuzzleListWindow);

} // namespace

void RefreshPuzzleList() {
    if (Object* const list = PanelHelper::FindShown("PuzzleListWindow")) list->Get<PuzzleListWindow>()->Refresh(false);
}
