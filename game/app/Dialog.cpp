// How a popup opens and closes.
#include "game/app/Dialog.h"

#include "engine/Template.h"
#include "game/app/PointerListener.h"
#include "game/app/WindowMotion.h"

COMPONENT(Dialog);

void Dialog::OnCreated() {
    for (Object* button : mButtonClose) OnClick(button, {this, &Dialog::Close});
}

void Dialog::Appear() { CommonHelper::PopInWindow(mUI, mBG); }

void Dialog::Close() {
    if (IsClosing()) return;
    CommonHelper::PopOutWindow(mUI, mBG, {this, [this] {
                                              GetObject().SetActive(false);
                                              std::exchange(mOnClosed, {})(); // it may open this window again
                                          }});
}
