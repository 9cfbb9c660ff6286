#include "game/map/home/FatherDayWidget.h"

#include "engine/scene/Tween.h"
#include "game/app/widgets/ShowEffect.h"

COMPONENT(FatherDayWidget);

std::vector<Vec2> FatherDayWidget::GetSnowmanFlyTargets() const {
    if (!mButtonSnowman->IsShown()) return {};
    const Vec2 end = mButtonSnowman->ToCanvas();
    return {end + Vec2{0, 260}, end + Vec2{80, 180}, end};
}

void FatherDayWidget::ShakeSnowmanButton() {
    ShakeScale(mButtonSnowman, {0.3f, 0.3f}, 0.3f);
    ShowEffect(*mEffect_collect, *mButtonSnowman);
}
