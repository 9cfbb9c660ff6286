// A popup about something that runs beside the levels. Whoever opens it says where it leads: with a way to play it
// offers that, otherwise only to go on.
//
//     EventWindow::Open("SnowmanActivityWindow", {this, &MainWindow::OpenCurrentLevel});
#pragma once

#include "game/app/windows/Dialog.h"

#include <string>

class EventWindow : public Dialog {
public:
    // One of them is called, once: the way to play at once, so that what it opens comes while this window fades, and the
    // other one when it has closed.
    virtual void SetCallbacks(Callback<> onPlay, Callback<> onClose);

    // Also for windows that offer no way to play: those get only the second one.
    static void Open(const std::string& name, const Callback<>& onPlay = {}, const Callback<>& onClose = {});

protected:
    PART(Object, mButtonPlay);
    PART(Object, mButtonContinue);

    void OnCreated() override;
};
