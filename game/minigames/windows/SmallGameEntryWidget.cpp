// Leads from the home screen to the next small game; <SmallGameEntryWidget/> includes it. It is there while a game
// waits and no offer needs the place.
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/DatedEvent.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/minigames/SmallGameManager.h"

#include <algorithm>

static constexpr const char* offers[] = {"FatherDayPackManager", "ThanksgivingPackManager", "PlantTreeManager",
                                         "SummerDayPackManager"};

class SmallGameEntryWidget : public Component {
    PART(Object, mGroup);
    PART(Object, mButtonPlay);

    void OnCreated() override {
        OnClick(mButtonPlay, {this, [] { PanelHelper::Open("SmallGamePreviewWindow"); }});
    }
    void OnShown() override { VisibilityRoutine(); }

    Routine VisibilityRoutine() {
        while (true) {
            const bool isCovered =
                std::ranges::any_of(offers, [](const char* offer) { return DatedEvent::Find(offer)->IsValid(); });
            mGroup->SetActive(!isCovered && SmallGameManager::GetInstance().GetFirstUndone() >= 0);
            co_await Seconds(1);
        }
    }
};
COMPONENT(SmallGameEntryWidget);
