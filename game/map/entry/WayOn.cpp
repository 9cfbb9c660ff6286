#include "game/map/entry/WayOn.h"

#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/PanelHelper.h"

void WayOn::Watch(const std::string& window) { mWindow = PanelHelper::GetInstance()->GetWindow(window); }

// A window that was hidden without a word still holds its callback. One that shows a reward has handed the callback on
// to that.
bool WayOn::IsOver() const {
    if (!mNext) return false;
    if (mTicket.expired()) return true;
    const BaseWindow* const window = mWindow ? mWindow->Get<BaseWindow>() : nullptr;
    return window && !mWindow->IsActive() && window->IsAwaited();
}
