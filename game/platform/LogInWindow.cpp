// Logs in to the social network, so that the game server keeps the player's progress, and out again. So far only
// scripts open it.
#include "engine/scene/Template.h"
#include "game/app/windows/Dialog.h"

class LogInWindow : public Dialog {
    void OnCreated() override {
        Dialog::OnCreated();
        mAc_ESC = {this, &LogInWindow::CloseByKey};
    }
};
COMPONENT(LogInWindow);
