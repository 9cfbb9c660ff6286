// Its count, and the way of a new piece.
#include "game/events/collect/jigsaw/GetPuzzleWidget.h"

#include "game/app/texts/LanguageManager.h"
#include "game/app/widgets/FlyIn.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/events/collect/jigsaw/PuzzleActivityManager.h"

#include <fmt/format.h>

COMPONENT(GetPuzzleWidget);

void GetPuzzleWidget::OnCreated() {
    OnClick(mButtonPuzzle, {this, [] {
                                Puzzle* const picture = PuzzleActivityManager::GetInstance().GetUnfinishedPicture();
                                if (picture) OpenPuzzle(*picture);
                                else PanelHelper::Open("PuzzleListWindow");
                            }});
}

void GetPuzzleWidget::OnShown() {
    const PuzzleActivityManager& manager = PuzzleActivityManager::GetInstance();
    const Puzzle* const picture = manager.GetUnfinishedPicture();
    mButtonPuzzle->SetActive(picture != nullptr);
    mPuzzlePiece->SetActive(false);
    if (picture) mIcon->picture = picture->GetPicture();
    SetCountText(manager.GetWinCount());
}

void GetPuzzleWidget::SetCountText(int count) {
    const int wins = PuzzleActivityManager::GetInstance().GetWinsPerPiece();
    mTextCountDown->text =
        wins == 1 ? LanguageManager::GetInstance().GetText("Puzzle").value_or("") : fmt::format("{}/{}", count, wins);
}

void GetPuzzleWidget::PlayWon() {
    mButtonPuzzle->SetActive(true); // also for the last one of all
    SetCountText(PuzzleActivityManager::GetInstance().GetWinsPerPiece());
    FlyIn(mPuzzlePiece, mT_Puzzle, {this, &GetPuzzleWidget::OnShown});
}
