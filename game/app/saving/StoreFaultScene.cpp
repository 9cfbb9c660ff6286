// The scene that takes the place of the game when nothing can be saved. It tells the player why, and ends the program.
#include "engine/device/Store.h"
#include "engine/scene/Component.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/texts/LanguageManager.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/PanelHelper.h"

class StoreFaultScene : public Component {
    void OnStarted() override {
        LanguageManager::GetInstance().Load();
        const bool isInUse = Store::Get().GetFault() == Store::Fault::InUse;
        PanelHelper::Open(isInUse ? "AlreadyRunningWindow" : "NotSavedWindow", [](Object& window) {
            window.Get<BaseWindow>()->SetOnClosed({&window, [] { NativeBridge::OnExit(); }});
        });
    }
};
COMPONENT(StoreFaultScene);
