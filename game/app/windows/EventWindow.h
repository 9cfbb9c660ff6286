// A popup about something that runs beside the levels. With a way to play, it offers a button for that, otherwise only
// one to go on.
//
//     EventWindow::Open("SnowmanActivityWindow", {this, &MainWindow::OpenCurrentLevel});
#pragma once

#include "game/app/windows/Dialog.h"

#include <string>

class EventWindow : public Dialog {
public:
    // Only one of them is called, once, when the window has closed: the way that was taken.
    virtual void SetCallbacks(Callback<> onPlay, Callback<> onClose);

    // Opens other windows, too. Those that offer no way to play get only `onClose`.
    static void Open(const std::string& name, const Callback<>& onPlay = {}, const Callback<>& onClose = {});

protected:
    PART(Object, mButtonPlay);
    PART(Object, mButtonContinue);
    VALUE(bool, mPlaysAtOnce, false); // hides without popping out

    void OnCreated() override;

private:
    void Play();

    Callback<> mOnPlay;
};
