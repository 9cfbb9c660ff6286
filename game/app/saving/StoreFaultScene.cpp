// Whoever can't save isn't left to play in vain: he hears why, and the game ends.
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
