#include "game/board/elements/MachineElement.h"

#include "game/board/play/overlays/BreadDropWindow.h"

COMPONENT(MachineElement);

void MachineElement::ShowData() {
    ItemElement::ShowData();
    const BreadDropWindow* const breads = BreadDropWindow::GetInstance();
    const bool isWaiting = breads && breads->HasPendingBread(mData->mIndex);
    if (mReady) mReady->SetActive(mData->mBreadReady || mData->mOvenReady || isWaiting);
}
