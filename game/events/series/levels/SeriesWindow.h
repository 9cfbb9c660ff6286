// The home of a series of levels: its thirty levels in their order, and the chests on the way. When a prize is due, its
// chest opens by itself.
#pragma once

#include "engine/Routine.h"
#include "game/app/Dialog.h"
#include "game/events/PrizeList.h"
#include "game/events/series/levels/SeriesLevelElement.h"
#include "game/events/series/levels/SeriesLevels.h"

class SeriesWindow : public Dialog {
public:
    void RefreshLevels();
    void ShowPrizeDetail(int level);

private:
    PARTS(SeriesLevelElement, mLevelElement_List);
    PART(Object, mBlock); // catches the tap that closes the bubble
    PART(Object, mPrizeDetail);
    PART(PrizeList, mPrizes);
    VALUE(std::string, mManager, "MotherDayCopyManager");
    VALUE(std::string, mPrizeWindow, "");
    VALUE(std::string, mFirstEnterKey, "wq_first_enter_father_day_copy");

    SeriesLevels& Manager() const { return *FindEvent<SeriesLevels>(*mManager); }
    void OnCreated() override;
    void OnShown() override;
    void SendFirstEnterEvent();
    Routine CheckPrize();
    void OnPrizeClaimed();
};
