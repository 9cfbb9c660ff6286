#include "game/events/collect/snowman/SnowManWidget.h"

#include "game/events/collect/snowman/SnowmanManager.h"

COMPONENT(SnowManWidget);

void SnowManWidget::Refresh() {
    const bool isFinished = SnowmanManager::GetInstance().GetStage() >= SnowmanManager::StageCount;
    mSnowMan->GetObject().SetActive(isFinished);
    if (isFinished) mSnowMan->Show(SnowmanManager::StageCount);
}

void SnowManWidget::Await() { mSnowMan->GetObject().SetActive(false); }

void SnowManWidget::Land() {
    Refresh();
    mSnowMan->Land();
}
