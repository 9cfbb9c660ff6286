#include "game/app/windows/Dialog.h"

#include "engine/picture/Group.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"

COMPONENT(Dialog);

void Dialog::OnCreated() {
    for (Object* button : mButtonClose) OnClick(button, {this, &Dialog::Close});
}

void Dialog::Appear() {
    Group* const all = GetObject().Get<Group>();
    if (!all) return CommonHelper::PopInWindow(mUI, mBG);
    mUI->ignoresTaps = false;
    all->alpha = 0;
    FadeTo(all, 1, mClosingTime, Ease::Linear);
}

void Dialog::Close() {
    if (IsClosing()) return;
    const Callback<> done{this, [this] {
                              GetObject().SetActive(false);
                              std::exchange(mOnClosed, {})(); // it may open this window again
                          }};
    Group* const all = GetObject().Get<Group>();
    if (!all) return CommonHelper::PopOutWindow(mUI, mBG, done, mClosingTime);
    mUI->ignoresTaps = true;
    FadeTo(all, 0, mClosingTime, Ease::Linear).Then(done);
}

void Dialog::CloseByKey() {
    AudioManager::PlaySound("qv_sound_button_clicked");
    Close();
}
