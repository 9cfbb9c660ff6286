#include "game/minigames/windows/SmallGameEntryWidget.h"

#include "game/app/DatedEvent.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/minigames/SmallGameManager.h"

#include <algorithm>

COMPONENT(SmallGameEntryWidget);

static constexpr const char* offers[] = {"FatherDayPackManager", "ThanksgivingPackManager", "PlantTreeManager",
                                         "SummerDayPackManager"};

void SmallGameEntryWidget::OnCreated() {
    sInstance = this;
    OnClick(mButtonPlay, {this, [] { PanelHelper::Open("SmallGamePreviewWindow"); }});
}

Routine SmallGameEntryWidget::VisibilityRoutine() {
    while (true) {
        const bool isCovered =
            std::ranges::any_of(offers, [](const char* offer) { return DatedEvent::Find(offer)->IsValid(); });
        mGroup->SetActive(!isCovered && SmallGameManager::GetInstance().GetFirstUndone() >= 0);
        co_await Seconds(1);
    }
}
