// The steps of one use.
#include "game/app/loading/CurtainCoverWindow.h"

#include "game/app/PanelHelper.h"

COMPONENT(CurtainCoverWindow);

void CurtainCoverWindow::OnStarted() {
    Vec2& scale = mSpine_Loading->GetObject().scale;
    scale = scale * GetFillScale();
}

Routine CurtainCoverWindow::Cover() {
    co_await NextTick;
    mSpine_Loading->Clear();
    mSpine_Loading->Queue("close");
    co_await Seconds(0.6f);
    ShowLoadingText();
    ShowRandomPicture();
    co_await Seconds(1.5f);
    Uncover();
    mOnCovered();
    co_await Seconds(1);
    PanelHelper::Close("CurtainCoverWindow");
}
