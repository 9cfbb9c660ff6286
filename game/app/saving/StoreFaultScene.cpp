// Whoever can't save isn't left to play in vain: he hears why, and the game ends.
#include "engine/Component.h"
#include "engine/Object.h"
#include "engine/Store.h"
#include "engine/Template.h"
#include "game/app/BaseWindow.h"
#include "game/app/LanguageManager.h"
#include "game/app/PanelHelper.h"
#include "game/app/native/NativeBridge.h"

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
