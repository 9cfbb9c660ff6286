// The background of a scene. It is drawn for 720 x 1280 and covers every screen.
//
// Behind the board it shows the landscape in which the level lies on the map, unless a season has a ground of its own,
// and time-limited levels have a black one. Only what is seen stays in memory.
#pragma once

#include "engine/picture/Image.h"
#include "game/app/Hook.h"

inline Hook<std::string()> findLandscape; // of the level that is played; an empty one for none of the map's

class BGImageSize : public Image {
public:
    static BGImageSize* GetInstance() { return sInstance; }

    void FitToParent();
    void RefreshSprite(); // for the level that begins

private:
    void OnCreated() override { sInstance = this; }
    void OnShown() override;
    void OnUpdate() override;
    void ShowGround();
    std::string ChooseGround() const;

    static inline Ref<BGImageSize> sInstance;

    int mPicturesVersion = 0; // a season may begin at any time
};
