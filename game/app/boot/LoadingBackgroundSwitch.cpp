#include "game/app/boot/LoadingBackgroundSwitch.h"

#include "game/app/player/SummerDayActivityManager.h"

COMPONENT(LoadingBackgroundSwitch);

void LoadingBackgroundSwitch::Refresh() {
    Object* shown = mNormal;
    if (SummerDayActivityManager::IsSeasonActive())
        shown = SummerDayActivityManager::IsUsaPlayer() ? mIndependce : mSummer;
    for (Object* background : {mNormal.Get(), mIndependce.Get(), mSummer.Get()})
        if (background) background->SetActive(background == shown);
}
