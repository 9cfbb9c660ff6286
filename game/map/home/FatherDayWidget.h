// The corner of the home screen for a season: its pack, and the events that belong to it. It is there while the pack is
// on sale.
#pragma once

#include "engine/Part.h"
#include "engine/Routine.h"

class FatherDayWidget : public Component {
public:
    static FatherDayWidget* GetInstance() { return sInstance; }
    bool IsGroupShown() const { return mGroup->IsShown(); }

    std::vector<Vec2> GetSnowmanFlyTargets() const;
    void ShakeSnowmanButton();

private:
    PART(Object, mGroup);
    PART(Object, mButtonFatherDayPack);
    PARTS(Object, mOffTags); // for the three packs, from the first on
    PART(Object, mButtonPuzzle);
    PART(Object, mButtonSnowman);
    PART(Object, mButtonPushLv);
    PART(Object, mButtonLuckDraw);

    void OnCreated() override { sInstance = this; }
    void OnStarted() override;
    void OnShown() override { RefreshLoop(); }
    Routine RefreshLoop();

    static inline Ref<FatherDayWidget> sInstance;
};
