// Closes a dialog of the editor, a moment after the button that ends it was tapped.
#pragma once

#include "game/app/windows/PanelHelper.h"

inline void CloseDialog(Component& window, float seconds) {
    window.GetObject().Renew(); // until then it takes no more taps
    window.CallLater(seconds, {&window, [name = window.GetObject().name] { PanelHelper::Close(name); }});
}
