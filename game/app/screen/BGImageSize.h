// The background of a scene. It is drawn for 720 x 1280 and covers every screen; time-limited levels have a black one.
#pragma once

#include "engine/Image.h"

class BGImageSize : public Image {
public:
    static BGImageSize* GetInstance() { return sInstance; }

    void FitToParent();
    void RefreshSprite(); // for the level that begins

private:
    void OnCreated() override { sInstance = this; }
    void OnShown() override { FitToParent(); }
    void OnUpdate() override { FitToParent(); } // the screen may change its shape

    static inline Ref<BGImageSize> sInstance;
};
