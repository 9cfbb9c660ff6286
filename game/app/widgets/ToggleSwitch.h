// A switch whose knob slides from side to side.
//
//     mSound->Init(!settings.SoundMute, {this, [](bool isOn) { … }});
#pragma once

#include "engine/scene/Part.h"

class ToggleSwitch : public Component {
public:
    void Init(bool isOn, Callback<bool> onChanged);
    void SetState(bool isOn); // without telling anybody

private:
    PART(Object, mBG);
    PART(Object, mBGOpen);
    PART(Object, mBGClose);
    PART(Object, mSwitchObj);
    PART(Object, mLeft);
    PART(Object, mRight);

    void OnClicked();
    void ShowGround();
    Vec2 GetKnobPlace() const { return (mIsOn ? mRight : mLeft)->position; }

    bool mIsOn = false;
    Callback<bool> mOnChanged;
};
