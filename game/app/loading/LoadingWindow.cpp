#include "game/app/loading/LoadingWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/loading/LevelManager.h"

COMPONENT(LoadingWindow);

void LoadingWindow::OnStarted() {
    const float scale = GetFillScale();
    mSpine_Loading->GetObject().scale = {scale, scale};
    mLoading_2->GetObject().scale = {scale, scale};
}

Routine LoadingWindow::Show() {
    const bool isPlain = LevelManager::IsReturningToMap();
    mSpine_Loading->GetObject().SetActive(!isPlain);
    mLoading_2->GetObject().SetActive(isPlain);
    if (isPlain) {
        mLoading_2->color = {1, 1, 1, 0};
        FadeTo(mLoading_2, 1, 0.5f);
        co_await Seconds(0.3f);
        ShowLoadingText();
    } else {
        co_await Seconds(0.6f);
        ShowLoadingText();
        ShowRandomPicture();
    }
}

// The new scene takes taps and keys as soon as it can be seen, not only when the overlay is taken away.
void LoadingWindow::Close() {
    Uncover();
    FadeTo(mLoading_2, 0, 0.5f);
    const float untilSeen = mLoading_2->GetObject().IsActive() ? 0.3f : 0.8f;
    CallLater(untilSeen, {this, [this] { GetObject().ignoresTaps = true; }});
}
