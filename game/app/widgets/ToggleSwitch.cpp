#include "game/app/widgets/ToggleSwitch.h"

#include "engine/scene/Tween.h"
#include "game/app/widgets/PointerListener.h"

COMPONENT(ToggleSwitch);

void ToggleSwitch::Init(bool isOn, Callback<bool> onChanged) {
    mOnChanged = std::move(onChanged);
    OnClick(mBG, {this, &ToggleSwitch::OnClicked});
    SetState(isOn);
}

void ToggleSwitch::SetState(bool isOn) {
    mIsOn = isOn;
    KillTweens(mSwitchObj);
    mSwitchObj->position = GetKnobPlace();
    ShowGround();
}

void ToggleSwitch::OnClicked() {
    mIsOn = !mIsOn;
    mOnChanged(mIsOn);
    MoveTo(mSwitchObj, GetKnobPlace(), 0.1f);
    ShowGround();
}

void ToggleSwitch::ShowGround() {
    mBGOpen->SetActive(mIsOn);
    mBGClose->SetActive(!mIsOn);
}
