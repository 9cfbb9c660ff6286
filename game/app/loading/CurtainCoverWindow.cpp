#include "game/app/loading/CurtainCoverWindow.h"

#include "engine/picture/Pictures.h"
#include "game/app/windows/PanelHelper.h"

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
    Texture::LoadBehindCover(GetWorld(), 0.4f); // the curtain opens later
    co_await Seconds(1);
    PanelHelper::Close("CurtainCoverWindow");
}
