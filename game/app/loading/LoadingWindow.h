// The overlay that hides every change of scene.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Routine.h"
#include "game/app/loading/CoverWindow.h"

class LoadingWindow : public CoverWindow {
public:
    static LoadingWindow* GetInstance() { return sInstance; }
    static bool IsLoading() { return sInstance && sInstance->GetObject().IsShown(); }

    static bool HidesScreen() { return IsLoading() && !sInstance->GetObject().ignoresTaps; }

    void Close();

private:
    PART(Image, mLoading_2); // the plain cover on the way back to the map

    void OnCreated() override { sInstance = this; }
    void OnStarted() override;
    void OnShown() override {
        CoverWindow::OnShown();
        Show();
    }
    Routine Show();

    static inline Ref<LoadingWindow> sInstance;
};
