// The app's own windows, as the game might open them.
#include "game/app/developer/WindowSample.h"
#include "game/app/dialogs/InfoTipWindow.h"

static const WindowSample tip("InfoTipWindow", [](Object& window) {
    const auto text = Localize("{exitText}").value_or("");
    window.Get<InfoTipWindow>()->Show(TipKind::two_button, {}, {}, "Tips", text, "OK", "Cancel");
});
