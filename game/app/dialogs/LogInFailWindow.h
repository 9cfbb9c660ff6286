// Tells that logging in to a network failed, and offers to try again.
#pragma once

#include "game/app/player/LoginType.h"
#include "game/app/windows/Dialog.h"

class LogInFailWindow : public Dialog {
public:
    void SetLoginType(LoginType type); // the network that didn't let the player in

private:
    PART(Object, mFb_Sign);
    PART(Object, mIOS_Sign);
    PART(Object, mButtonFacebookLogIn);
    PART(Object, mButtonIOSLogIn);

    void OnStarted() override;
    void Retry(bool (*hasLogin)(), void (*logIn)());
};
