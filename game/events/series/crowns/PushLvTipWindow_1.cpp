#include "game/events/series/crowns/PushLvTipWindow_1.h"

#include "game/app/CommonHelper.h"
#include "game/levelflow/start/PushLevelManager.h"

COMPONENT(PushLvTipWindow_1);

void PushLvTipWindow_1::OnShown() {
    EventWindow::OnShown();
    RunCountdown();
}

Routine PushLvTipWindow_1::RunCountdown() {
    while (true) {
        const int seconds = PushLevelManager::GetInstance().GetRemainingSeconds();
        mTextCountDown->text = seconds > 0 ? CommonHelper::FormatTime(seconds) : "";
        co_await Seconds(1);
    }
}
