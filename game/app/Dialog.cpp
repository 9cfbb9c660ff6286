// How a popup opens and closes.
#include "game/app/Dialog.h"

#include "game/app/PointerListener.h"
#include "game/app/WindowMotion.h"

void Dialog::OnCreated() {
    if (mButtonClose) OnClick(mButtonClose, {this, &Dialog::Close});
}

void Dialog::OnShown() { CommonHelper::PopInWindow(mUI, mBG); }

void Dialog::Close() {
    if (!mUI->IsActive()) return; // it is closing already
    CommonHelper::PopOutWindow(mUI, mBG, {this, [this] {
                                              GetObject().SetActive(false);
                                              std::exchange(mOnClosed, {})(); // it may open this window again
                                          }});
}
