#include "game/board/elements/MachineElement.h"

#include "game/board/GamePlay.h"
#include "game/board/play/overlays/BreadDropWindow.h"

COMPONENT(MachineElement);

void MachineElement::ShowData() {
    ItemElement::ShowData();
    const bool isOnBoard = GamePlay::GetInstance(); // and not in the level editor
    const bool isWaiting = isOnBoard && BreadDropWindow::GetInstance().HasPendingBread(mData->mIndex);
    if (mReady) mReady->SetActive(mData->mBreadReady || mData->mOvenReady || isWaiting);
}
