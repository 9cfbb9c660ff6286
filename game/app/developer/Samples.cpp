// Fills the app's own windows as the game might, for developers who open them by a script.
#include "game/app/developer/WindowSample.h"
#include "game/app/dialogs/InfoTipWindow.h"
#include "game/app/dialogs/LogInFailWindow.h"

static const WindowSample tip("InfoTipWindow", [](Object& window) {
    const auto text = Localize("{exitText}").value_or("");
    window.Get<InfoTipWindow>()->Show(TipKind::two_button, {}, {}, "Tips", text, "OK", "Cancel");
});

static const WindowSample logIn("LogInFailWindow", [](Object& window) {
    window.Get<LogInFailWindow>()->SetLoginType(LoginType::facebook);
});
