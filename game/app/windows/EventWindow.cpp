#include "game/app/windows/EventWindow.h"

#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"

COMPONENT(EventWindow);

void EventWindow::OnCreated() {
    Dialog::OnCreated();
    OnClick(mButtonContinue, {this, &EventWindow::Close});
    OnClick(mButtonPlay, {this, &EventWindow::Play});
}

void EventWindow::SetCallbacks(Callback<> onPlay, Callback<> onClose) {
    mButtonPlay->SetActive(bool(onPlay));
    mButtonContinue->SetActive(!onPlay);
    mOnPlay = std::move(onPlay);
    SetOnClosed(std::move(onClose));
}

void EventWindow::Play() {
    SetOnClosed(mOnPlay);
    if (!*mPlaysAtOnce) return Close();
    GetObject().SetActive(false);
    TakeOnClosed()();
}

void EventWindow::Open(const std::string& name, const Callback<>& onPlay, const Callback<>& onClose) {
    PanelHelper::Open(name, [&](Object& window) {
        if (EventWindow* const event = window.Get<EventWindow>()) event->SetCallbacks(onPlay, onClose);
        else if (BaseWindow* const base = window.Get<BaseWindow>()) base->SetOnClosed(onClose);
    });
}
