#include "game/app/windows/Dialog.h"

#include "engine/scene/Template.h"
#include "game/app/widgets/PointerListener.h"

COMPONENT(Dialog);

void Dialog::OnCreated() {
    for (Object* button : mButtonClose) OnClick(button, {this, &Dialog::Close});
}

void Dialog::Appear() { CommonHelper::PopInWindow(mUI, mBG); }

void Dialog::Close() {
    if (IsClosing()) return;
    const Callback<> done{this, [this] {
                              GetObject().SetActive(false);
                              std::exchange(mOnClosed, {})(); // it may open this window again
                          }};
    CommonHelper::PopOutWindow(mUI, mBG, done, mClosingTime);
}
