// Tells the player when what he wins can't be saved any more: once, until saving works again. SaveWatch lives as long
// as the game.
#include "engine/device/Store.h"
#include "engine/scene/Component.h"
#include "engine/scene/Template.h"
#include "game/app/windows/PanelHelper.h"

class SaveWatch : public Component {
    void OnLateUpdate() override {
        const bool isFailing = Store::Get().GetFault() != Store::Fault::None;
        if (isFailing && !mIsTold && PanelHelper::GetInstance()) PanelHelper::Open("NotSavedWindow");
        mIsTold = isFailing && PanelHelper::GetInstance();
    }

    bool mIsTold = false;
};
COMPONENT(SaveWatch);
