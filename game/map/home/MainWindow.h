// The home screen over the map: what there is to do beside the next level. It is there while the player is at home.
#pragma once

#include "game/app/windows/BaseWindow.h"
#include "game/map/home/HomeButtons.h"

#include <string>
#include <vector>

class MainWindow : public BaseWindow {
public:
    static MainWindow* GetInstance() { return sInstance; }

    void OpenCurrentLevel();
    void SetBlocked(bool isBlocked) { mBlock->SetActive(isBlocked); } // no taps while things open and fly by themselves
    void RefreshAll();

    // The bar of the star prize counts up while won stars fly to it.
    void RefreshStarPrize();
    void AddStarPrizeStar();
    static int GetShownStars() { return sInstance ? sInstance->mShownStars : 0; }
    Vec2 GetStarPrizeScreenPosition() const;

    // For what flies into a button, by the button's name; nowhere while it is hidden.
    std::vector<Vec2> GetFlyTargets(const std::string& button) const;
    void RefreshProgress(const std::string& button, bool animated);
    void ShowArrival(const std::string& button); // its ring moves on; without one it just shakes

private:
    PART(HomeButtons, mButtons);
    PART(Object, mTop);
    PART(Object, mBottom);
    PART(Object, mButtonConfig);
    PART(Object, mButtonPlay);
    PART(Object, mBlock);

    void OnCreated() override;
    void OnShown() override;
    void OnStarted() override;
    void OnBackKey();
    void ApplySafeArea();
    void SlideIn();
    void RefreshLevel();

    static inline Ref<MainWindow> sInstance;

    int mShownStars = 0;
};
