#include "game/events/collect/jigsaw/GetPuzzleWidget.h"

#include "engine/scene/Tween.h"
#include "game/app/texts/LanguageManager.h"
#include "game/app/widgets/FlyIn.h"
#include "game/app/widgets/PointerListener.h"
#include "game/events/collect/jigsaw/PuzzleActivityManager.h"

#include <fmt/format.h>

COMPONENT(GetPuzzleWidget);

void GetPuzzleWidget::OnCreated() {
    OnClick(mButtonPuzzle, {this, [this] { OpenPuzzle(*mPicture); }});
}

void GetPuzzleWidget::OnShown() {
    const PuzzleActivityManager& manager = PuzzleActivityManager::GetInstance();
    ShowPicture(manager.GetUnfinishedPicture());
    SetCountText(manager.GetWinCount());
}

void GetPuzzleWidget::OnHidden() {
    KillTweens(mPuzzlePiece);
    mPuzzlePiece->SetActive(false);
}

void GetPuzzleWidget::ShowPicture(Puzzle* picture) {
    mPicture = picture;
    mButtonPuzzle->SetActive(picture);
    if (picture) mIcon->picture = picture->GetPicture();
}

void GetPuzzleWidget::SetCountText(int count) {
    const int wins = PuzzleActivityManager::GetInstance().GetWinsPerPiece();
    mTextCountDown->text =
        wins == 1 ? LanguageManager::GetInstance().GetText("Puzzle").value_or("") : fmt::format("{}/{}", count, wins);
}

// Shows the picture of the new piece. With the last one it isn't unfinished any more, but the player still wants to lay
// it down.
void GetPuzzleWidget::PlayWon() {
    const PuzzleActivityManager& manager = PuzzleActivityManager::GetInstance();
    ShowPicture(manager.GetLatestPicture());
    SetCountText(manager.GetWinsPerPiece());
    FlyIn(mPuzzlePiece, mT_Puzzle, {this, [this, &manager] { SetCountText(manager.GetWinCount()); }});
}
