#include "game/app/dialogs/LogInFailWindow.h"

#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/PointerListener.h"

COMPONENT(LogInFailWindow);

void LogInFailWindow::OnStarted() {
    mAc_ESC = {this, &LogInFailWindow::CloseByKey};
    OnClick(mButtonFacebookLogIn,
            {this, [this] { Retry(&NativeBridge::HasLoginFacebook, &NativeBridge::FacebookLogin); }});
    OnClick(mButtonIOSLogIn, {this, [this] { Retry(&NativeBridge::HasLoginIOS, &NativeBridge::IOSLogin); }});
}

void LogInFailWindow::SetLoginType(LoginType type) {
    for (Object* object : {mFb_Sign.Get(), mButtonFacebookLogIn.Get()}) object->SetActive(type == LoginType::facebook);
    for (Object* object : {mIOS_Sign.Get(), mButtonIOSLogIn.Get()}) object->SetActive(type == LoginType::ios);
}

void LogInFailWindow::Retry(bool (*hasLogin)(), void (*logIn)()) {
    SetOnClosed({this, [=] {
                     if (!hasLogin()) logIn();
                 }});
    Close();
}
