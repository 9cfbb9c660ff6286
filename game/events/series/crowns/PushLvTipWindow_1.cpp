// Offers to play on for the winning streak, and says for how long it runs.
#include "game/app/windows/EventWindow.h"
#include "game/events/Countdown.h"
#include "game/levelflow/start/PushLevelManager.h"

class PushLvTipWindow_1 : public EventWindow {
    void OnCreated() override {
        EventWindow::OnCreated();
        GetObject().GetAll<Countdown>().front()->Follow(
            [] { return PushLevelManager::GetInstance().GetRemainingSeconds(); });
    }
};
COMPONENT(PushLvTipWindow_1);
