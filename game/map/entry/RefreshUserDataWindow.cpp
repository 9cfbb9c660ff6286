#include "game/map/entry/RefreshUserDataWindow.h"

#include <algorithm>

COMPONENT(RefreshUserDataWindow);

void RefreshUserDataWindow::OnStarted() {
    const Vec2 size = GetObject().GetSize();
    const float scale = std::max(size.x / 720, size.y / 1280);
    mCurtain->GetObject().scale = {scale, scale};
}

Routine RefreshUserDataWindow::Cover() {
    mTextLoading->text = "";
    mCurtain->Clear();
    mCurtain->GetObject().ignoresTaps = false;
    co_await Seconds(0.6f);
    mTextLoading->Show("{RefreshUserData}");
    co_await Seconds(3);
    mTextLoading->text = "";
    mCurtain->Queue("open");
    co_await Seconds(0.5f);
    mCurtain->GetObject().ignoresTaps = true;
    co_await Seconds(1.5f);
    GetObject().SetActive(false);
}
