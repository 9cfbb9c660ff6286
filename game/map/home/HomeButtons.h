// The two columns of buttons on the home screen. They close up when one goes; what finds no place waits for one.
#pragma once

#include "engine/scene/Routine.h"
#include "game/map/home/HomeButton.h"

#include <string>
#include <vector>

class HomeButtons : public Component {
public:
    void Refresh();
    void RefreshProgress(); // of all
    void RefreshProgress(const std::string& name, bool animated);
    HomeButton* Find(const std::string& name) const;

private:
    static constexpr int PlacesInColumn = 6;

    VALUE(const Template*, mButtonTemplate);
    VALUE(Vec2, mDistance); // of the highest buttons from the upper corners
    VALUE(float, mPitch);
    VALUE(bool, mKeepsUp, false); // its rings follow by themselves: nobody tells it when something arrives

    void OnCreated() override;
    void OnShown() override;
    Routine KeepFresh();
    void Place(HomeButton& button, int column, int row);

    std::vector<HomeButton*> mButtons;
    bool mIsNew = true; // the screen itself is still opening
};
